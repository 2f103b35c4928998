// A field that the player types into.
#pragma once

#include "engine/Handlers.h"
#include "engine/NamedValue.h"
#include "engine/ui/Control.h"
#include "engine/ui/Input.h"

class Text;

class InputField : public Control, public PointerClickHandler, public DragHandler {
public:
    const std::string& GetText() const { return text; }
    // Cut to the limit; raises the event when it changes anything.
    void SetText(std::string_view newText);
    void SetSilently(std::string_view newText);
    Handlers<const std::string&> OnChanged;
    // The player is done: by enter, or by turning to something else.
    Handlers<const std::string&> OnEndEdit;
    Handlers<const std::string&> OnSubmit; // by enter only

    enum class Kind {
        Standard,
        WholeNumber,   // digits, and a minus in front
        DecimalNumber, // one point as well
        Alphanumeric,
        Name,   // letters of any script and digits, without blanks
        Masked, // shown as stars
    };
    Kind ContentKind = Kind::Standard;
    int Limit = 0;        // in UTF-16 units; 0 is none
    bool Grouped = false; // a whole number is shown as 12,345; its text has no separators
    bool Multiline = false;
    bool ReadOnly = false;

    // --- The labels that show it. The text's label always holds the whole entry.
    Ref<Text> Label;
    Ref<Text> Placeholder; // shown while it is empty

    // --- Focus
    bool IsFocused() const { return focused; }
    void Focus();
    void GoOn();    // focuses it behind what is written, which Focus chooses for being written over
    void Unfocus(); // ends the editing
    // The field that has the focus; none without one.
    static Ref<InputField> Focused();
    // The keys of this frame are a field's: one has the focus, or had it until one of them ended its editing.
    static bool HasKeys();

    // --- Caret and selection, in bytes of the text
    int Caret() const { return caret; }
    void SetCaret(int index);
    void Select(int from, int to); // the caret ends up at `to`
    void SelectAll();
    std::string SelectedText() const;
    // Text that an input method is composing at the caret; not yet part of the text.
    const std::string& ComposedText() const { return composed; }
    // On the screen, for the input method's list. None while it isn't focused.
    std::optional<std::array<Vector3, 4>> CaretCorners() const;

    // The device's clipboard; the window connects it.
    static std::function<std::string()> ReadClipboard;
    static std::function<void(const std::string&)> WriteClipboard;

    void OnPointerDown(PointerData& pointer) override;
    void OnPointerClick(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;

    explicit InputField(Steps steps = Steps::EveryFrame) : Control(steps) {}

protected:
    void Created() override;
    void Step() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    friend class InputCaret;
    bool Become(std::string newText, int newCaret); // false when it has that text already
    std::string CutToLimit(std::string_view newText) const;
    void TellOfChange();
    void Insert(std::string_view typed);
    void Replace(int from, int to, std::string_view with);
    void Press(const Input::KeyPress& press);
    void Submit();
    std::string Accepted(std::string_view typed) const;
    std::string Shown() const; // as the label has it: masked, with what is being composed
    bool IsGrouped() const;
    int ToShown(int index) const;
    int FromShown(int index) const;
    int IndexUnder(Vector2 screenPoint) const;
    void ShowText();
    void KeepCaretInView();

    std::string text, composed;
    int caret = 0, anchor = 0; // the selection lies between them
    bool focused = false;
    int focusedIn = -1;  // the frame: the key that led here isn't for the field
    float shifted = 0;   // how far the label has been moved for the caret
    Ref<Component> mark; // draws caret and selection
};

std::span<const NamedValue> MembersOf(InputField::Kind);
