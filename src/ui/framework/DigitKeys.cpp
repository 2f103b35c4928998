/*
 * Turns digit and Backspace presses into input for the one number control within reach. Step
 * searches the pointer targets anew for each press, because the press before may have changed the
 * screen, and prefers a pad to a slider and a slider to a field. Sliders go through Write, which
 * remembers the typed number between presses, as the slider itself may show a corrected one.
 */
#include "ui/framework/DigitKeys.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "net/Requests.h"
#include "ui/framework/KeyMoment.h"

COMPONENT(DigitKeys, Component, FIELDS(), ACTIONS())

namespace {
// The controls on the screen that take a number and that the player can reach.
struct Asking {
    std::array<Ref<Button>, 10> Pad;
    Ref<Button> Delete;
    List<Ref<Slider>> Sliders;
    List<Ref<InputField>> Fields;

    bool HasPad() const {
        return std::ranges::all_of(Pad, [](const Ref<Button>& key) { return bool(key); });
    }
    // A full pad wins over everything else; without one there must be exactly one slider or field,
    // or it would be open which is meant. HasBeenSeen relies on this when it reads Fields[0], so
    // call it only after this has returned true.
    bool IsClear() const { return HasPad() || Sliders.Count() + Fields.Count() == 1; }
    // Who has opened it by a press types at once: if the first digit of 25 did nothing, he would buy 5.
    bool HasBeenSeen() const {
        return KeyMoment::IsOverOrExpected(HasPad()           ? Pad[0]->Object()
                                           : !Sliders.Empty() ? Sliders[0]->Object()
                                                              : Fields[0]->Object());
    }
};
Asking FindAsking() {
    Asking asking;
    // A pad has all ten digits in one parent. Other buttons can show a digit, too, such as an amount of "0".
    std::map<const SceneObject*, std::array<Ref<Button>, 10>> digits;
    for (const Pointer::Target& target : Pointer::Targets()) {
        const SceneObject& object = *target.Object;
        if (const Ref<Button> button = object.GetComponent<Button>()) {
            const Ref<Text> label = object.GetComponentInChildren<Text>();
            const std::string words = label ? label->GetText() : "";
            if (object.Name() == "Button_Delete") asking.Delete = button;
            if (words.size() == 1 && words[0] >= '0' && words[0] <= '9')
                digits[object.Parent().Get()][static_cast<size_t>(words[0] - '0')] = button;
        } else if (const Ref<InputField> field = object.GetComponent<InputField>()) {
            if (field->ContentKind == InputField::Kind::WholeNumber && !field->ReadOnly) asking.Fields.Add(field);
        } else if (const Ref<Slider> slider = object.GetComponent<Slider>()) {
            if (slider->WholeNumbers()) asking.Sliders.Add(slider);
        }
    }
    // An incomplete row is overwritten by the next; the first complete one stays.
    for (const auto& [row, keys] : digits)
        if (!asking.HasPad()) asking.Pad = keys;
    return asking;
}
std::optional<int> DigitOf(KeyCode key) {
    for (const KeyCode zero : {KeyCode::Alpha0, KeyCode::Keypad0})
        if (const int digit = ToInt(key) - ToInt(zero); digit >= 0 && digit < 10) return digit;
    return std::nullopt;
}
} // namespace

bool DigitKeys::AreWanted() {
    return FindAsking().IsClear();
}

void DigitKeys::Step() {
    // Loops over a copy, as the clicks below run other code.
    for (const Input::KeyPress& press : List<Input::KeyPress>(Input::KeyPresses())) {
        const std::optional<int> digit = DigitOf(press.Key);
        const bool isMeant = (digit || press.Key == KeyCode::Backspace) && !press.IsRepeat;
        if (!isMeant || InputField::HasKeys() || Requests::IsLocked()) continue;
        const Asking asking = FindAsking();
        if (!asking.IsClear() || !asking.HasBeenSeen()) continue;
        if (asking.HasPad()) {
            const Ref<Button> key = digit ? asking.Pad[static_cast<size_t>(*digit)] : asking.Delete;
            if (key) key->Click();
        } else if (!asking.Sliders.Empty()) {
            Write(asking.Sliders[0], digit);
        } else if (digit) { // from now on the field itself receives the keys
            asking.Fields[0]->SetText(asking.Fields[0]->GetText() + std::to_string(*digit));
            asking.Fields[0]->FocusAtEnd();
        }
    }
}

int64_t DigitKeys::Before(const Slider& number, bool addsDigit) const {
    constexpr float Pause = 3;
    const bool beginsAnew = typedFor.Get() != &number || Clock::RealTime() - typedAt >= Pause;
    // A digit after a pause or on another slider starts from 0, whereas Backspace then starts from
    // the value shown.
    if (beginsAnew && addsDigit) return 0;
    const bool wasMoved = number.Value() != shownThen;
    return beginsAnew || wasMoved ? TruncateToInt<int64_t>(number.Value()) : typed;
}
void DigitKeys::Write(const Ref<Slider>& number, std::optional<int> digit) {
    // Must come first, since the next lines overwrite what Before compares with.
    const int64_t before = Before(*number, digit.has_value());
    typedFor = number;
    typedAt = Clock::RealTime();
    // Typing 2 and 5 gives 0 * 10 + 2 = 2, then 2 * 10 + 5 = 25; Backspace makes it 25 / 10 = 2.
    // With a maximum of 20, the 25 becomes 20.
    typed = std::min(digit ? before * 10 + *digit : before / 10, TruncateToInt<int64_t>(number->Max()));
    // With a minimum of 10, the first 2 shows as 10 but typed stays 2, so a following 5 makes 25
    // and not 105.
    number->SetValue(std::max(static_cast<float>(typed), number->Min()));
    shownThen = number->Value(); // the window may have corrected the value
}
