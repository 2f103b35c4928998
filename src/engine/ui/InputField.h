// A field into which the player types.
#pragma once

#include "engine/EnumMember.h"
#include "engine/Handlers.h"
#include "engine/ui/Control.h"
#include "engine/ui/Input.h"

class Text;

class InputField : public Control, public PointerClickHandler, public DragHandler {
public:
    const std::string& GetText() const { return text; }
    // Cuts the text to the limit, and raises the event if the text changes.
    void SetText(std::string_view newText);
    void SetSilently(std::string_view newText);
    Handlers<const std::string&> OnChanged;
    // Raised when the player has finished, by pressing enter or by turning to something else.
    Handlers<const std::string&> OnEndEdit;
    Handlers<const std::string&> OnSubmit; // raised only when the player presses enter

    enum class Kind {
        Standard,
        WholeNumber,   // digits, with a minus in front
        DecimalNumber, // the same with one decimal point
        Alphanumeric,
        Name,   // letters of any script and digits, but no blanks
        Masked, // any text, shown as stars
    };
    Kind ContentKind = Kind::Standard;
    int Limit = 0;               // how many letters it holds; 0: no limit
    bool WideCountTwice = false; // a Korean syllable counts as two letters, as CutToColumns has it
    bool Grouped = false;        // shows a whole number as 12,345, while its text has no separators
    bool Multiline = false;
    bool ReadOnly = false;

    // --- The labels that show the text. Label always has the whole text, even if it doesn't fit.
    Ref<Text> Label;
    Ref<Text> Placeholder; // shown while the field is empty

    // --- Focus
    bool IsFocused() const;
    void Focus();      // also selects the text, so that typing replaces it
    void FocusAtEnd(); // puts the caret behind the text, so that typing continues it
    void Unfocus();    // ends the editing and takes the focus away
    // The field that has the focus, or null.
    static Ref<InputField> Focused();
    // Whether a field uses the keys of this frame: it has the focus, or one of these keys has just ended its editing.
    static bool HasKeys();

    // --- Caret and selection, as byte indices in the text
    void SetCaret(int index);
    void Select(int from, int to); // puts the caret at `to`
    void SelectAll();
    std::string SelectedText() const;
    // Text at the caret that an input method is still putting together. It isn't part of the text yet.
    const std::string& ComposedText() const { return composed; }
    // The caret's place on the screen, beside which an input method shows its list. Nothing without focus.
    std::optional<std::array<Vector3, 4>> CaretCorners() const;

    // Access to the device's clipboard. The window sets both.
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
    bool Become(std::string newText, int newCaret); // false if the field has that text already
    std::string CutToLimit(std::string_view newText) const;
    void TellOfChange();
    void Insert(std::string_view typed);
    void Replace(int from, int to, std::string_view with);
    void Press(const Input::KeyPress& press);
    void Submit();
    std::string Accepted(std::string_view typed) const;
    std::string Shown() const; // the text as the label shows it: with stars or separators, and with the composed text
    bool IsGrouped() const;
    // Convert an index in the text to one in what the label shows, and back.
    int ToShown(int index) const;
    int FromShown(int index) const;
    int IndexUnder(Vector2 screenPoint) const;
    int IndexFromCaret(float across, int linesBelow) const; // so far to the right, and so many lines below
    void ShowText();
    void KeepCaretInView();
    float ShiftToShow(float from, float to, float end, float room) const;

    std::string text, composed;
    int caret = 0, anchor = 0; // the selection is between the two
    // How far the label was moved to keep the caret visible: to the left, or up if there are several lines.
    float shifted = 0;
    Ref<Component> mark; // draws the caret and the selection
};

EnumMembers MembersOf(InputField::Kind);
