namespace Assets.S.title;

static class TitleId
{
    public const int check = 1, menu = 2, sign_in = 101, start = 201;
}
