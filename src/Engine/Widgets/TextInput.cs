using System.Text;

namespace Engine;

/// <summary>
/// Lets the player write into a label. The object that was pressed last has the keys; a default text stands in
/// the label while it is empty and not written in.
/// </summary>
public sealed class TextInput(Label label) : Component, IBegin, IFrame, ISelect, IDisable
{
    /// <summary>Seconds for which the caret is seen, and then not.</summary>
    const float BlinkTime = 0.5f;

    readonly Image caret = new() { Sprite = Sprite.Plain, Active = false };
    readonly Label ruler = new() { Markup = false };
    string text = "";
    string defaultText = "";
    int place;
    float blink;
    bool isSelected;

    /// <summary>Hears each new text.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Return.</summary>
    public event Action<string>? Submitted;

    public override Phase Phase => Phase.Widget;

    public Label Label => label;

    /// <summary>The most characters that the player can write; 0 sets no limit.</summary>
    public int CharacterLimit { get; init; }

    /// <summary>Return begins a new line.</summary>
    public bool MultiLine { get; init; }

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value;
            place = text.Length;
            show();
            Changed?.Invoke(text);
        }
    }

    public string DefaultText
    {
        get => defaultText;
        set
        {
            defaultText = value;
            show();
        }
    }

    public void begin()
    {
        label.Markup = false;
        label.addChild(caret);
        show();
    }

    public void select(bool selected)
    {
        isSelected = selected;
        show();
    }

    public void disable()
    {
        if (isSelected) World.Current.Touch.select(null);
    }

    public void frame(float dt)
    {
        if (!isSelected) return;
        var input = World.Current.Input;
        foreach (var rune in input.Typed.EnumerateRunes())
            if (!Rune.IsControl(rune)) insert(rune.ToString());
        if (input.isPressed(Key.Backspace)) remove(before(), place);
        if (input.isPressed(Key.Delete)) remove(place, after());
        if (input.isPressed(Key.Left)) moveTo(before());
        if (input.isPressed(Key.Right)) moveTo(after());
        if (input.isPressed(Key.Home)) moveTo(0);
        if (input.isPressed(Key.End)) moveTo(text.Length);
        if (input.isPressed(Key.Return))
        {
            if (MultiLine) insert("\n");
            else Submitted?.Invoke(text);
        }
        blink = (blink + dt) % (2 * BlinkTime);
        caret.Active = blink < BlinkTime;
    }

    void insert(string letters)
    {
        if (CharacterLimit > 0 && text.Length + letters.Length > CharacterLimit) return;
        change(text.Insert(place, letters), place + letters.Length);
    }

    void remove(int from, int to)
    {
        if (to > from) change(text.Remove(from, to - from), from);
    }

    void change(string value, int caretPlace)
    {
        text = value;
        moveTo(caretPlace);
        Changed?.Invoke(text);
    }

    void moveTo(int caretPlace)
    {
        place = caretPlace;
        show();
    }

    // A character beyond the basic plane takes two places.
    int before() => place == 0 ? 0 : place - (place > 1 && char.IsLowSurrogate(text[place - 1]) ? 2 : 1);

    int after() => place == text.Length ? place : place + (char.IsHighSurrogate(text[place]) && place + 1 < text.Length ? 2 : 1);

    void show()
    {
        label.Text = text == "" && !isSelected ? defaultText : text;
        caret.Active = isSelected;
        blink = 0;
        if (isSelected) placeCaret();
    }

    /// <summary>The caret stands where a letter would that ended the text before it.</summary>
    void placeCaret()
    {
        (ruler.Size, ruler.Style, ruler.LineSpacing, ruler.Align, ruler.Box) = (label.Size, label.Style, label.LineSpacing, label.Align, label.Box);
        ruler.Text = text[..place] + "|";
        var pen = ruler.LastPen;
        caret.Color = label.Color;
        caret.Box = new(pen.X, -pen.Y - label.Size * 0.85f, 1, label.Size);
    }
}
