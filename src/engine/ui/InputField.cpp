/*
 * Lets the player edit a text: typed characters, composed text, keys, the clipboard and the
 * pointer change the stored text, and a label shows the result. Step hands the frame's input to
 * the field that has the focus. The player's edits pass through Accepted or Replace and end in
 * Become, while SetText and SetSilently skip the filter for the kind of field. The caret and the
 * anchor are byte indices where a character begins; ToShown and FromShown convert them, since the
 * label may show stars or separators instead. ShowText must follow a change of text, focus or
 * composition, because places are read from the label's layout.
 */
#include "engine/ui/InputField.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/draw/Painter.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

#include <glib.h>

static constexpr float CaretWidth = 2;

// Draws the caret and the selection over the field's label.
class InputCaret : public Graphic {
public:
    Ref<InputField> Field;
    InputCaret() : Graphic(Steps::EveryFrame) { TakesTouches = false; }
    void Step() override {
        // Blinks once a second.
        bool lit = std::fmod(Clock::RealTime(), 1.f) < 0.5f;
        // Asks for drawing only when the light changes, which is twice a second, and not in each
        // frame.
        if (isLit != lit) {
            isLit = lit;
            LookChanged();
        }
    }
    void Draw(Painter& painter, Vector2) override {
        if (!Field || !Field->Label || !Field->IsFocused()) return;
        const TextLayout& layout = Field->Label->Layout();
        int from = Field->ToShown(std::min(Field->caret, Field->anchor)),
            to = Field->ToShown(std::max(Field->caret, Field->anchor));
        // The selection is drawn before the blinking is checked, so it stays visible while the
        // caret is dark.
        if (from != to)
            for (const Rect& box : layout.Selection(from, to)) painter.FillBox(box, {0.35f, 0.55f, 0.9f, 0.45f});
        if (!isLit) return;
        // The composed text is shown at the caret but isn't counted by ToShown. With the caret at
        // 2 and three composed bytes, the line stands at 5, behind what is being composed.
        Rect line = layout.CaretAt(Field->ToShown(Field->caret) + static_cast<int>(Field->ComposedText().size()));
        constexpr float Before = 4; // distance to the placeholder text behind the caret
        if (Field->Placeholder && Field->Placeholder->IsEnabled()) line.X -= Before;
        painter.FillBox({line.X, line.Y, CaretWidth, line.Height}, Field->Label->GetColor());
    }

private:
    bool isLit = true;
};

COMPONENT(InputCaret, Graphic, FIELDS(Field), ACTIONS())
COMPONENT(InputField, Control,
          FIELDS(ContentKind, Limit, WideCountTwice, Grouped, Multiline, ReadOnly, Label, Placeholder),
          ACTIONS(SetText, SetSilently, Focus, Unfocus))

std::function<std::string()> InputField::ReadClipboard;
std::function<void(const std::string&)> InputField::WriteClipboard;

namespace {
Ref<InputField> focusedField; // null if none has the focus
int focusedIn = -1;           // number of the frame in which it got the focus; that frame's keys aren't for it
int submittedIn = -1;         // number of the frame in which enter has last ended the editing

// Whether the index is inside a character of several bytes.
bool IsWithinCharacter(const std::string& text, int index) {
    return index > 0 && index < static_cast<int>(text.size()) && (text[static_cast<size_t>(index)] & 0xC0) == 0x80;
}
// Steps over one whole character and stays at the end of the text. In "aéb" the é takes bytes 1
// and 2, so Next of 1 is 3.
int Next(const std::string& text, int index) {
    if (index < static_cast<int>(text.size())) ++index;
    while (IsWithinCharacter(text, index)) ++index;
    return index;
}
// The way back: in "aéb" Previous of 3 is 1, not 2. At 0 it stays at 0.
int Previous(const std::string& text, int index) {
    if (index > 0) --index;
    while (IsWithinCharacter(text, index)) --index;
    return index;
}
// Moves an index back to where a character begins.
int Snapped(const std::string& text, int index) {
    // The index may come from a longer text, as when SetText passes on the old caret, so it is
    // clamped before any byte is looked at.
    index = std::clamp(index, 0, static_cast<int>(text.size()));
    while (IsWithinCharacter(text, index)) --index;
    return index;
}
int CharactersBefore(const std::string& text, int index) {
    int count = 0;
    // Lets callers pass INT32_MAX to count the whole text.
    index = std::min(index, static_cast<int>(text.size()));
    for (int at = 0; at < index; at = Next(text, at)) ++count;
    return count;
}

bool IsDigit(char32_t letter) {
    // Only the ten ASCII digits. Number fields refuse the digits of other scripts, which a Name
    // field accepts.
    return letter >= '0' && letter <= '9';
}
bool IsLatin(char32_t letter) {
    return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z');
}
bool IsPrinted(char32_t letter) {
    constexpr char32_t Delete = 127;
    return letter >= ' ' && letter != Delete;
}
} // namespace

Ref<InputField> InputField::Focused() {
    return focusedField;
}
bool InputField::IsFocused() const {
    return focusedField.Get() == this;
}
bool InputField::HasKeys() {
    // After Submit the focus is gone, but the enter key is still among this frame's keys. This
    // keeps it from also counting for somebody else.
    return Focused() || submittedIn == Clock::FrameNumber();
}

bool InputField::Become(std::string newText, int newCaret) {
    // With an equal text nothing changes, not even the caret or the selection. Replace relies on
    // the result to move the caret itself. No event is raised here; that is up to the caller.
    if (text == newText) return false;
    text = std::move(newText);
    caret = anchor = Snapped(text, newCaret);
    ShowText();
    return true;
}
std::string InputField::CutToLimit(std::string_view newText) const {
    if (Limit <= 0) return std::string(newText);
    return WideCountTwice ? CutToColumns(newText, Limit) : CutText(newText, Limit);
}
void InputField::TellOfChange() {
    // Handlers get a copy, because one of them may set the field's text while others still read
    // theirs.
    OnChanged.Fire(std::string(text));
}
void InputField::SetText(std::string_view newText) {
    if (Become(CutToLimit(newText), caret)) TellOfChange();
}
void InputField::SetSilently(std::string_view newText) {
    Become(CutToLimit(newText), caret);
}

// Returns the characters that this kind of field accepts from the typed text. Code may set any text.
std::string InputField::Accepted(std::string_view typed) const {
    std::string accepted;
    const auto [from, to] = std::minmax(caret, anchor);
    const bool atStart = from == 0;
    // A letter is judged by what will remain, together with what was accepted before it. If "2.5"
    // is selected in "12.5", a new point is allowed; if nothing is selected, typing ".7" behind it
    // adds only the 7.
    std::string kept = text; // the text without the selection, which will be replaced
    kept.erase(static_cast<size_t>(from), static_cast<size_t>(to - from));
    const auto has = [&](std::string_view sign) { return Contains(kept, sign) || Contains(accepted, sign); };
    const auto fits = [&](char32_t letter) {
        switch (ContentKind) {
        case Kind::WholeNumber:
        case Kind::DecimalNumber:
            if (atStart && kept.starts_with('-')) return false; // nothing goes in front of the minus
            // A minus must become the very first letter. Pasting "--5" into an empty number field
            // therefore gives "-5".
            if (letter == '-') return atStart && accepted.empty() && !has("-");
            if (letter == '.') return ContentKind == Kind::DecimalNumber && !has(".");
            return IsDigit(letter);
        case Kind::Alphanumeric: return IsDigit(letter) || IsLatin(letter);
        case Kind::Name: return g_unichar_isalnum(letter) != 0;
        default: return IsPrinted(letter);
        }
    };
    // No kind accepts a line break by itself, so a single-line field drops it: pasting "a", a
    // break and "b" gives "ab".
    for (const char32_t letter : ToCodePoints(typed))
        if (fits(letter) || (Multiline && letter == '\n')) accepted += ToUtf8(letter);
    return accepted;
}

void InputField::Replace(int from, int to, std::string_view with) {
    // Typing, pasting, cutting and deleting all come through here, so this one check covers them.
    // SetText isn't affected. Both indices must be where characters begin, with `from` not behind
    // `to`.
    if (ReadOnly) return;
    std::string changed = text.substr(0, static_cast<size_t>(from)), tail = text.substr(static_cast<size_t>(to));
    // If the field is full, the typed text is cut, and the rest of the field stays.
    std::string added = CutToLimit(with);
    // Checks the whole result, as the limit covers the text on both sides too. With a limit of 5,
    // typing "xyz" in the middle of "abcd" loses z and then y, which gives "abxcd" with the caret
    // at 3.
    const auto fits = [&] {
        const std::string whole = changed + added + tail;
        return CutToLimit(whole) == whole;
    };
    // Removes whole characters from the end. It stops when nothing is left to add, so deleting
    // also works in a text that is over the limit, which Created may take from the label.
    while (!added.empty() && !fits())
        added.resize(static_cast<size_t>(Previous(added, static_cast<int>(added.size()))));
    const int end = from + static_cast<int>(added.size());
    if (Become(changed + added + tail, end))
        TellOfChange();
    else
        SetCaret(end); // typing the same text over a selection ends that, too
}
void InputField::Insert(std::string_view typed) {
    std::string accepted = Accepted(typed);
    // If no letter was accepted, the selection stays. Otherwise a wrong key would delete it.
    if (!accepted.empty()) Replace(std::min(caret, anchor), std::max(caret, anchor), accepted);
}

void InputField::Focus() {
    if (IsFocused() || !IsUsable()) return;
    // The other field ends its editing first, so its OnEndEdit is raised before this field has the
    // focus.
    if (Ref<InputField> other = Focused()) other->Unfocus();
    focusedField = this;
    focusedIn = Clock::FrameNumber();
    // Step ends the editing as soon as another object is selected, so the field has to be the
    // selected one.
    Pointer::Select(&Object());
    caret = static_cast<int>(text.size());
    anchor = 0;
    // The caret is created at the first focus and kept for later ones. It is a child of the label
    // and moves along when KeepCaretInView shifts the label.
    if (!mark && Label) {
        Ref<RectTransform> place = RectTransform::Create("Caret", &Label->Object());
        place->Stretch();
        auto caretMark = place->Object().AddComponent<InputCaret>();
        caretMark->Field = this;
        mark = caretMark;
    }
    ShowText();
    InterfaceTree::LookChanged(); // the caret
}

void InputField::FocusAtEnd() {
    // Focus selects the whole text, and SetCaret then ends that selection. If the field has the
    // focus already, only the caret moves.
    Focus();
    SetCaret(static_cast<int>(text.size()));
}

void InputField::Unfocus() {
    if (!IsFocused()) return;
    // Cleared before anything else, so that ShowText and the handlers see a field without focus,
    // and a handler that calls Unfocus again doesn't raise the event twice.
    focusedField = nullptr;
    composed.clear();
    anchor = caret;
    // If the player has turned to another object, that one must stay selected.
    if (Pointer::Selected().Get() == &Object()) Pointer::Select(nullptr);
    ShowText();
    InterfaceTree::LookChanged(); // the caret
    OnEndEdit.Fire(std::string(text));
}

void InputField::Submit() {
    // Noted before the handlers run, so that HasKeys is already right for them. OnSubmit comes
    // while the field still has the focus, and OnEndEdit follows from Unfocus.
    submittedIn = Clock::FrameNumber();
    OnSubmit.Fire(std::string(text));
    Unfocus();
}

void InputField::SetCaret(int index) {
    Select(index, index);
}
void InputField::Select(int from, int to) {
    anchor = Snapped(text, from);
    caret = Snapped(text, to);
    KeepCaretInView();
    InterfaceTree::LookChanged(); // the caret
}
void InputField::SelectAll() {
    Select(0, static_cast<int>(text.size()));
}
std::string InputField::SelectedText() const {
    auto [from, to] = std::minmax(caret, anchor);
    return text.substr(static_cast<size_t>(from), static_cast<size_t>(to - from));
}

std::string InputField::Shown() const {
    std::string shown = text;
    // One star for each character, not for each byte; an é gives a single star.
    if (ContentKind == Kind::Masked) shown.assign(static_cast<size_t>(CharactersBefore(text, INT32_MAX)), '*');
    // Goes from the back, so that the places further in front stay valid: 1234567 becomes 1234,567
    // and then 1,234,567. Three digits get no separator, as i is 0.
    if (IsGrouped())
        for (int i = static_cast<int>(text.size()) - 3; i > 0; i -= 3) shown.insert(static_cast<size_t>(i), ",");
    // Comes last, because ToShown gives a place in the text that already has its stars or
    // separators.
    if (IsFocused() && !composed.empty()) shown.insert(static_cast<size_t>(ToShown(caret)), composed);
    return shown;
}
bool InputField::IsGrouped() const {
    // ToShown counts on nothing but digits here. A minus turns the separators off, so -12345 is
    // shown as it is.
    return Grouped && ContentKind == Kind::WholeNumber &&
           std::ranges::all_of(text, [](char digit) { return digit >= '0' && digit <= '9'; });
}
int InputField::ToShown(int index) const {
    if (IsGrouped()) {
        const auto separatorsIn = [](int digits) { return std::max(digits - 1, 0) / 3; };
        const int digits = static_cast<int>(text.size());
        // In 1234567 index 4 is in front of the 5. All 7 digits have 2 separators, the 3 digits
        // from there on have none, so the result is 6, the place of the 5 in 1,234,567.
        return index + separatorsIn(digits) - separatorsIn(digits - index); // adds the separators in front of the index
    }
    return ContentKind == Kind::Masked ? CharactersBefore(text, index) : index;
}
int InputField::FromShown(int index) const {
    // Finds the first character whose shown place isn't before the index. In 1,234 both sides of
    // the separator give 1, and an index behind the end gives the text's size.
    int at = 0;
    while (at < static_cast<int>(text.size()) && ToShown(at) < index) at = Next(text, at);
    return at;
}

void InputField::ShowText() {
    std::string shown = Shown();
    // Goes by what is shown, so the placeholder also disappears while an input method composes the
    // first letters.
    if (Placeholder) Placeholder->SetEnabled(shown.empty());
    if (!Label) return;
    // Tags that a player types aren't markup.
    TextStyle style = Label->Style();
    style.Rich = false;
    style.Wrap = Multiline;
    Label->SetStyle(style);
    Label->SetText(shown);
    // Must come after the label has its new text and style, since it measures the caret in the new
    // layout.
    KeepCaretInView();
}

// Moves a text that is longer than the field, so that the caret stays visible.
void InputField::KeepCaretInView() {
    if (!Label) return;
    RectTransform& place = *Label->Object().Rectangle();
    // Stays 0 without focus, so a field that loses the focus shows the beginning of its text
    // again.
    float shift = 0;
    if (IsFocused() && place.Width() > 0) { // the width is 0 until the window is laid out
        const TextLayout& layout = Label->Layout();
        const Rect now = layout.CaretAt(ToShown(caret) + static_cast<int>(composed.size()));
        const Rect atEnd = layout.CaretAt(INT32_MAX);
        constexpr float Needed = CaretWidth + 1;
        shift = Multiline ? ShiftToShow(now.Y, now.Y + now.Height, atEnd.Y + atEnd.Height, place.Height())
                          : ShiftToShow(now.X, now.X + Needed, atEnd.X + Needed, place.Width());
    }
    if (shift == shifted) return;
    // Only the difference is applied, which keeps the label's own position. `shifted` must
    // therefore match what has been added to it so far.
    const float way = shift - shifted;
    place.SetAnchoredPosition(place.AnchoredPosition() + (Multiline ? Vector2{0, way} : Vector2{-way, 0}));
    shifted = shift;
}
// How far the label must be moved so that the caret, which reaches from `from` to `to`, is within the room. It moves no
// more than necessary. `end` is where the text ends.
float InputField::ShiftToShow(float from, float to, float end, float room) const {
    // With a room of 100, a text that ends at 250 and no shift yet, a caret from 180 to 183 gives
    // 83. If it then goes back to 40, the shift becomes 40, and the caret is at the left edge.
    float shift = std::min(shifted, from); // the caret's start is in view
    shift = std::min(shift, end - room);   // no room is left free behind the text
    shift = std::max(shift, to - room);    // the caret's end is in view
    // A text shorter than the room would give a negative shift; it stays at its place instead.
    return std::max(shift, 0.f);
}

int InputField::IndexUnder(Vector2 screenPoint) const {
    if (!Label) return 0;
    const RectTransform& place = *Label->Object().Rectangle();
    std::optional<Vector2> point = place.ToLocalPoint(screenPoint);
    if (!point) return 0;
    Rect area = place.Area();
    // In the label's area y points up, while the layout counts down from the upper edge. If the
    // area goes from -20 to 20, a point at 15 is 5 below the top.
    return FromShown(Label->Layout().IndexAt({point->X - area.X, area.Y + area.Height - point->Y}));
}

int InputField::IndexFromCaret(float across, int linesBelow) const {
    const TextLayout& layout = Label->Layout();
    const Rect line = layout.CaretAt(ToShown(caret));
    // Aims at the middle of a line, so that the point doesn't fall on the border between two
    // lines. With a line from 20 to 40, one line below is 50. The caller makes sure that there is
    // a label.
    const float middle = line.Y + line.Height / 2;
    return FromShown(layout.IndexAt({line.X + across, middle + static_cast<float>(linesBelow) * line.Height}));
}

std::optional<std::array<Vector3, 4>> InputField::CaretCorners() const {
    if (!IsFocused() || !Label) return std::nullopt;
    const RectTransform& place = *Label->Object().Rectangle();
    // The composed text isn't added here, so the corners stay where the composition begins while
    // it grows.
    Rect line = Label->Layout().CaretAt(ToShown(caret)), area = place.Area();
    float left = area.X + line.X, right = left + CaretWidth, top = area.Y + area.Height - line.Y;
    const SceneObject& object = place.Object();
    return std::array{object.ToWorld({left, top - line.Height}), object.ToWorld({left, top}),
                      object.ToWorld({right, top}), object.ToWorld({right, top - line.Height})};
}

void InputField::OnPointerDown(PointerData& pointer) {
    Control::OnPointerDown(pointer);
    if (!IsPressed()) return;
    Focus();
    // Must follow Focus, which selects everything; the caret then goes to the pressed place, and a
    // drag selects from there.
    SetCaret(IndexUnder(pointer.Position));
}
void InputField::OnPointerClick(PointerData& pointer) {
    if (IsFocused() && pointer.ClickCount >= 2) SelectAll();
}
void InputField::OnDrag(PointerData& pointer) {
    if (IsFocused()) Select(anchor, IndexUnder(pointer.Position));
}

void InputField::Press(const Input::KeyPress& press) {
    int end = static_cast<int>(text.size());
    const auto [from, to] = std::minmax(caret, anchor);
    const bool hasSelection = from != to;
    // An arrow key first moves the caret to the near end of the selection.
    const bool leavesSelection = hasSelection && !press.Shift;
    // With shift the anchor stays and the selection grows or shrinks; without it both ends go to
    // the new place.
    const auto move = [&](int place) { Select(press.Shift ? anchor : place, place); };
    const bool hasLines = Multiline && Label, isInLine = hasLines && !press.Control;
    switch (press.Key) {
    // At the start of the text Previous stays at 0, so nothing is deleted and no event is raised.
    case KeyCode::Backspace: Replace(hasSelection ? from : Previous(text, from), to, ""); break;
    case KeyCode::Delete: Replace(from, hasSelection ? to : Next(text, to), ""); break;
    case KeyCode::LeftArrow: move(leavesSelection ? from : Previous(text, caret)); break;
    case KeyCode::RightArrow: move(leavesSelection ? to : Next(text, caret)); break;
    case KeyCode::UpArrow:
        if (hasLines) move(IndexFromCaret(0, -1));
        break;
    case KeyCode::DownArrow:
        if (hasLines) move(IndexFromCaret(0, 1));
        break;
    // In a field of several lines Home and End stay within the line, and control makes them go to
    // the ends of the whole text. The label's full width to the side leads past the line's edge
    // from any place in it.
    case KeyCode::Home: move(isInLine ? IndexFromCaret(-Label->Rectangle().Width(), 0) : 0); break;
    case KeyCode::End: move(isInLine ? IndexFromCaret(Label->Rectangle().Width(), 0) : end); break;
    case KeyCode::Return:
    case KeyCode::KeypadEnter:
        // A held enter key keeps adding lines, but its repeats never submit.
        if (Multiline)
            Insert("\n");
        else if (!press.IsRepeat)
            Submit();
        break;
    // Without control the letter keys do nothing here, since their letters arrive as typed text.
    case KeyCode::A:
        if (press.Control) SelectAll();
        break;
    case KeyCode::C:
    case KeyCode::X:
        if (!press.Control || !hasSelection || ContentKind == Kind::Masked || !WriteClipboard) break;
        WriteClipboard(SelectedText());
        // In a read-only field the text is still copied, and Replace then leaves it as it is.
        if (press.Key == KeyCode::X) Replace(from, to, "");
        break;
    case KeyCode::V:
        // Pasted text is filtered and cut just like typed text.
        if (press.Control && ReadClipboard) Insert(ReadClipboard());
        break;
    default: break;
    }
}

void InputField::Step() {
    if (!IsFocused()) return;
    if (!IsUsable() || Pointer::Selected().Get() != &Object()) return Unfocus();
    // Takes the key, so that the same press doesn't also close something behind the field.
    if (Input::TakeBack()) return Unfocus();
    if (!Input::Typed().empty()) Insert(Input::Typed());
    if (composed != Input::Composition()) {
        composed = Input::Composition();
        ShowText();
    }
    // Typed text counts from the first frame, but an enter key that gave the field its focus would
    // submit it at once. Below, the focus is checked for each key, because an enter key may end
    // the editing while others follow.
    if (focusedIn == Clock::FrameNumber()) return;
    // While an input method puts a text together, the keys are for the input method.
    for (const Input::KeyPress& press : List<Input::KeyPress>(Input::KeyPresses()))
        if (IsFocused() && composed.empty()) Press(press);
}

void InputField::Created() {
    // A text that was set before has priority. The label's text is taken without being cut or
    // filtered, and no event is raised.
    if (text.empty() && Label) text = Label->GetText();
    ShowText();
}
void InputField::Disabled() {
    Control::Disabled();
    // Raises OnEndEdit if the field was being edited.
    Unfocus();
}
void InputField::CopiedFrom(const Component& original, const CopyMap& copies) {
    Control::CopiedFrom(original, copies);
    const auto& from = static_cast<const InputField&>(original);
    text = from.text;
    // The copied label has a caret already, and was moved as far.
    if (from.mark) mark = dynamic_cast<Component*>(copies.Find(from.mark.Get()));
    // Otherwise the next KeepCaretInView would take the moved label for an unmoved one and shift
    // it by the wrong distance.
    shifted = from.shifted;
    OnChanged.CopyBound(from.OnChanged, copies);
    OnEndEdit.CopyBound(from.OnEndEdit, copies);
    OnSubmit.CopyBound(from.OnSubmit, copies);
}

EnumMembers MembersOf(InputField::Kind) {
    using enum InputField::Kind;
    static constexpr EnumMember names[] = {{Standard, "Standard"},
                                           {WholeNumber, "WholeNumber"},
                                           {DecimalNumber, "DecimalNumber"},
                                           {Alphanumeric, "Alphanumeric"},
                                           {Name, "Name"},
                                           {Masked, "Masked"}};
    return names;
}
