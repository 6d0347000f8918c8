using Assets.game.hero;
using Assets.game.tables;
using Assets.game.user;
using Assets.G.dynamic_asset;
using Assets.G.gui;
using Assets.G.ui.system;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.skin_win.skin_page;

/// <summary>One skin on show, with what owning it brings, above a list of all.</summary>
public sealed class Bhv : UiBhv
{
    const string table = "ui.hero_skin";

    readonly FxSpriteAnimationPool scraps;
    float seenTimer;

    internal Bhv()
    {
        const float left = 308, width = 468;
        Widget model, flash;
        var action = new Rect(left, 250, width, 56);
        new Node("SkinPage")
        {
            Children =
            [
                model = Style.showcase(new(24, 100, 268, 212), ModelImg = new Image().add(new UI2DSpriteBhv())),
                flash = Style.fill(Color.Clear, new(26, 102, 264, 208)),
                IconFx.layer("level_up", new(38, 86, 240, 240), out scraps),
                ModelTitle = Style.paragraph("", new(left, 106, 350, 0), 20, step: 24),
                ModelTier = new()
                {
                    Children =
                    [
                        Style.text((table, 10302, "Grade"), 722, 119, 13, Ink.Soft, TextAlign.Right, 62),
                        Style.icon("trophy", 742, 118, 26), ModelTierValue = Style.title("", 772, 119, 17, align: TextAlign.Right),
                    ],
                },
                Style.hollow(new(left, 144, width, 92),
                    Style.icon("gold", 26, 25, 30),
                    PENGold = Style.text((table, 10104, "All costumes: gold +{t}% (up to {m}%)"), 50, 25, 15, width: width - 62).format(),
                    PEUGold = Style.text((table, 10114, "All costumes: gold +{t}% [3F5A26]+{u}[-] (up to {m}%)"), 50, 25, 15, width: width - 62).format(),
                    Style.rule(12, 46, width - 24),
                    Style.icon("soul", 26, 67, 30),
                    PENSoul = Style.text((table, 10105, "All costumes: souls +{t}% (up to {m}%)"), 50, 67, 15, width: width - 62).format(),
                    PEUSoul = Style.text((table, 10115, "All costumes: souls +{t}% [3F5A26]+{u}[-] (up to {m}%)"), 50, 67, 15, width: width - 62).format()),
                Select = Style.button(Card.moss, (table, 10101, "Wear"), action, 20),
                Selected = Style.hollow(action, Style.amount(Style.piece("tick", new(-14, -13, 28, 26)), Style.title((table, 10311, "Worn"), 0, 0, 16, Ink.Good), width / 2, 28)),
                BuyExecute = Style.price(Cost.gem, (table, 10301, "Buy"), action, out var gems, 20),
                LockButton = Style.button(Card.teal, action,
                    Style.icon("lock", 34, 28, 38),
                    LockDesc = Style.onCard(Style.title("", width / 2 + 18, 28, 16, align: TextAlign.Center, width: width - 80), Card.teal).format()),
                List = new skin_page.list.Bhv(),
            ],
        }.add(this);
        (model.Name, flash.Name) = ("Model", "Flash");
        ModelTitle.Style = FontStyle.Heavy;
        ModelImg.Node.add(new UI2DSpriteChangeAniBhv());
        BuyGemValue = gems;
    }

    public list.Bhv List { get; }

    public UI2DSpriteBhv ModelImg { get; }
    public Label ModelTitle { get; }
    public Node ModelTier { get; }
    public Label ModelTierValue { get; }

    // What all skins add to gold and souls, and with the next two what this one would add.
    public FormatLabel PENGold { get; }
    public FormatLabel PENSoul { get; }
    public FormatLabel PEUGold { get; }
    public FormatLabel PEUSoul { get; }

    public Button Select { get; }
    public Node Selected { get; }

    /// <summary>The ticket, and the price on it.</summary>
    public Button BuyExecute { get; }

    public Label BuyGemValue { get; }

    /// <summary>Says what unlocks the skin, and leads there if it is a calendar.</summary>
    public Button LockButton { get; }

    public FormatLabel LockDesc { get; }

    public SkinSection? FocusedObj { get; private set; }

    public SkinWin SkinWin => field ??= Node.findAbove<SkinWin>()!;

    SkinBonus gold => field ??= new(PENGold, PEUGold);
    SkinBonus souls => field ??= new(PENSoul, PEUSoul);
    LongValue tier => field ??= ModelTierValue.number();
    LongValue price => field ??= BuyGemValue.number("N0");

    public Bhv focusSkinObj(SkinSection? skin)
    {
        if (skin == null || skin == FocusedObj) return this;
        FocusedObj = skin;
        if (!skin.isLocked) SkinWin.badges.markSeen(skin.getKey());
        ModelImg.Asset = skin.row.icon;
        ModelImg.Comp.Width = ModelImg.Comp.Height = skin.row.boundRow.previewSize;
        SkinWin.writeName(ModelTitle, skin);
        ModelTier.Active = skin.tier > 0;
        tier.set(skin.tier);
        describeLock(skin.unlockCondition);
        if (!isShown) return this;
        updateUI();
        List.updateUI();
        return this;
    }

    public override void updateUI()
    {
        if (FocusedObj is not { } skin) return;
        var bonus = SkinWin.skins.bonus;
        gold.show(bonus.goldPermille, bonus.goldGain(skin));
        souls.show(bonus.soulPermille, bonus.soulGain(skin));

        var (isSelected, isOwned, isLocked) = (skin.isSelected, skin.isOwned, skin.isLocked);
        Selected.Active = isSelected;
        Select.Node.Active = !isSelected && isOwned;
        LockButton.Node.Active = !isSelected && !isOwned && isLocked;
        BuyExecute.Node.Active = !isSelected && !isOwned && !isLocked && skin.product != null;
        if (skin.product != null) price.set(skin.product.price.gemPrice);
    }

    protected override void onCreate()
    {
        UserDataHolder.user.shop.skinGranted += onSkinGranted;
        BuyExecute.onClick(onBuyClicked);
        Select.onClick(onSelectClicked);
        LockButton.onClick(onLockClicked);
    }

    protected override void onShown()
    {
        if (FocusedObj == null) focusSkinObj(SkinWin.skins.selected);
        List.scrollToElement(FocusedObj);
    }

    protected override void onFrame(float dt)
    {
        if (FocusedObj is not { isLocked: false } skin) return;
        seenTimer -= dt;
        if (seenTimer > 0) return;
        seenTimer = 1;
        SkinWin.badges.markSeen(skin.getKey());
    }

    protected override void onRelease() => UserDataHolder.user.shop.skinGranted -= onSkinGranted;

    void describeLock(UnlockCondition? condition)
    {
        // Other locks lead nowhere.
        ((Widget)LockButton.Node).Enabled = condition is { kind: UnlockCondition.Calendar };
        switch (condition?.kind)
        {
            case UnlockCondition.Stage: describe(10333); break;
            case UnlockCondition.Dungeon: describe(10332); break;
            case UnlockCondition.Calendar: LockDesc.showTable(table, 10331); break;
            default: LockDesc.showText(""); break;
        }

        void describe(int textId)
        {
            LockDesc.showTable(table, textId);
            LockDesc.assignFree("v", condition.required.ToString());
            LockDesc.updateUI();
        }
    }

    void onSelectClicked() => wear("select", SoundId.Select);

    void wear(string motion, int sound)
    {
        if (FocusedObj?.select() != true) return;
        SoundManager.Inst.playFx(sound);
        SkinWin.conAni.play(motion);
        updateUI();
    }

    void onBuyClicked()
    {
        if (FocusedObj is not { } skin) return;
        if (skin.buyCheck is not ResultCode.Success and var code)
        {
            PlayBhv.Notices?.showResult(code);
            return;
        }
        if (skin.product!.price.gemPrice is > 0 and var gems) SystemUIMgr.Inst.useGemConfirm.gem(gems).onYes(() => buy(skin)).hideOnYes(true).show();
        else buy(skin);
    }

    void buy(SkinSection skin)
    {
        skin.buy(result =>
        {
            if (!result.isSuccess) PlayBhv.Notices?.showResultOf(result);
        });
        updateUI();
    }

    /// <summary>A skin that was bought while it is on show is put on at once.</summary>
    void onSkinGranted(int skinId)
    {
        if (!isShown || FocusedObj is not { isOwned: true } skin || skin.getKey() != skinId) return;
        wear("levelUp", SoundId.LevelUp);
        scraps.play();
    }

    void onLockClicked()
    {
        if (FocusedObj is not { isLocked: true, unlockCondition: { kind: UnlockCondition.Calendar, targetId: var id } }) return;
        if (UserDataHolder.user.attendance.find(id) is { } calendar) Node.findAbove<PlayPopup>()?.reset(true).popupAttendanceCheckWin().select(calendar);
    }
}
