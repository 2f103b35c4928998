/*
 * Places the slots of a soul fire on three rings and draws each as a step, reached or not, or as a
 * level of refinement. OpenGroup comes first: it gives the slots their fire, step and level, and
 * the calls that draw them work from these stored numbers. After a level has changed, OpenGroup
 * must therefore run again before the slots are redrawn. A pressed slot passes its number through
 * the window to the panel beside the board. The pictures that turn are moved by a component of
 * their own, independent of the slots.
 */
#include "ui/growth/soulfire/SoulFireDetailCon.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "tables/DataHolder.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/soulfire/SoulFIreInfoCon.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"

#include <cmath>
#include <numbers>

COMPONENT(SoulFireDetailCon, Component,
          FIELDS(_NextEffectTr, _Circle1ImageName, _Circle2ImageName, _Circle3ImageName, _MainImageName, _Circle1Image,
                 _Circle2Image, _Circle3Image, _MainImage, _Slot),
          ACTIONS())
COMPONENT(SoulFireSlot, Component,
          FIELDS(_Icon, _Text_Step, _Text_SoulFireEnchant, _Button, _RectTransform_SoulFireEnchantEffect,
                 _Object_SoulFireEnchantEffect),
          ACTIONS(ClickSlot))
COMPONENT(SoulFireRotate, Component, FIELDS(_RotateSpeed), ACTIONS())

// --- The board

// Lays the slots on the rings of the board, the first ones on the inner ring. Each ring begins at its lowest point and
// has the more slots the wider it is.
static void LayOnRings(const List<Ref<SoulFireSlot>>& slots) {
    struct Ring {
        float Radius;
        int Share; // of the slots
    };
    static constexpr Ring rings[]{{158, 5}, {264, 8}, {369, 11}};
    // The sum of the shares above, 5 + 8 + 11; it must be changed along with them, or the last
    // ring won't end at the last slot.
    constexpr int AllShares = 24;
    int first = 0, shares = 0;
    for (const auto& [radius, share] : rings) {
        shares += share;
        // Dividing the running sum, not each share, keeps the rounding from losing slots. With 24
        // slots the rings end before 5, 13 and 24; with 10 they end before 2, 5 and 10, which
        // gives rings of 2, 3 and 5.
        const int next = slots.Count() * shares / AllShares;
        for (int i = first; i < next; ++i) {
            // A ring without slots never gets here, so the divisor is at least 1.
            const float part = static_cast<float>(i - first) / static_cast<float>(next - first);
            const float angle = 2 * std::numbers::pi_v<float> * part;
            // Angle 0 gives (0, -radius), the lowest point. In a ring of 8 with radius 264, the
            // slot at position 2 is a quarter round and lies at (264, 0).
            slots[i]->Object().Rectangle()->SetAnchoredPosition(
                {std::round(radius * std::sin(angle)), -std::round(radius * std::cos(angle))});
        }
        first = next;
    }
}
void SoulFireDetailCon::Created() {
    _RectTr = Object().Rectangle();
    // Done once, before the mark for the next slot or an effect reads the places of the slots.
    LayOnRings(_Slot);
}

// The pictures need much memory, so a hidden board releases them, and loads them again here.
void SoulFireDetailCon::Enabled() {
    const auto draw = [](const Ref<Image>& image, const std::string& name) {
        if (image) image->SetSpriteName(name);
    };
    draw(_Circle1Image, _Circle1ImageName);
    draw(_Circle2Image, _Circle2ImageName);
    draw(_Circle3Image, _Circle3ImageName);
    draw(_MainImage, _MainImageName);
}
void SoulFireDetailCon::Disabled() {
    for (const Ref<Image>& image : {_Circle1Image, _Circle2Image, _Circle3Image, _MainImage})
        if (image) image->SetSpriteName("");
}

// Slots take fire and step from 1, but the lookup of the level takes both from 0. For fire 2 the
// first slot gets (2, 1), and its level is asked for with (1, 0). This stores the numbers and
// writes the step; the icons change only with SetSoulFireSlotsOpen.
void SoulFireDetailCon::OpenGroup(int SoulFireGroupIndex) {
    for (int i = 0; i < _Slot.Count(); ++i)
        _Slot[i]->SetSoulFire(SoulFireGroupIndex, i + 1,
                              SoulFireSlot::GetSoulFireEnchantInfo(SoulFireGroupIndex - 1, i));
}

void SoulFireDetailCon::SetSoulFireSlotsOpen(int Index, SoulFireInfoType eSoulFireInfoType) {
    for (int i = 0; i < _Slot.Count(); ++i) _Slot[i]->SetSlotOpen(i < Index, eSoulFireInfoType);
}

void SoulFireDetailCon::SetCurrentStap(int Index, SoulFireInfoType eSoulFireInfoType) {
    SetSoulFireSlotsOpen(Index, eSoulFireInfoType);
    // The number of reached steps is also the index of the next slot. With 3 reached, slots 0 to 2
    // are drawn as reached and the mark moves to slot 3, which stands for step 4.
    SetNextEffectTrPosition(Index);
}

void SoulFireDetailCon::SetNextEffectTrPosition(int index) {
    _NextEffectTr->Object().SetActive(_Slot.Has(index));
    if (!_Slot.Has(index)) return;
    const Ref<RectTransform> slot = _Slot[index]->Object().Rectangle();
    // The place is copied as it is, so the mark has to be anchored like the slots.
    _NextEffectTr->SetAnchoredPosition(slot->AnchoredPosition());
    _NextEffectTr->Object().SetLocalScale(GetSlotEffSize(slot));
}

Vector3 SoulFireDetailCon::GetSlotEffSize(const Ref<RectTransform>& rectTr) {
    constexpr float EffectSize = 100, Around = 1.25f; // the effect is a little larger than the slot
    // A slot 120 wide gives 120 * 1.25 / 100 = 1.5, so an effect 100 wide is drawn 150 wide.
    return {rectTr->Width() * Around / EffectSize, rectTr->Height() * Around / EffectSize, 1};
}

// Slots are placed in the board's own units, so its scale is applied: (100, -50) on a board at
// half size becomes (50, -25). Step counts from 0 here and must be the index of a slot.
Vector2 SoulFireDetailCon::GetStepAnchoredPosition(int Step) const {
    const Vector2 place = _Slot[Step]->Object().Rectangle()->AnchoredPosition();
    const Vector3 scale = Object().LocalScale();
    return {place.X * scale.X, place.Y * scale.Y};
}

Vector3 SoulFireDetailCon::GetStepScale(int Step) const {
    // Takes the X scale of the board for all directions, which fits as long as the board is scaled
    // evenly.
    return _Slot[Step]->Object().LocalScale() * Object().LocalScale().X;
}

// --- A slot

int SoulFireSlot::GetSoulFireEnchantInfo(int listIndex, int stepIndex) {
    if (stepIndex < 0 || stepIndex >= UICon_SoulFire::StepCount)
        throw std::out_of_range("There is no such slot of a soul fire");
    return UICon_SoulFire::LevelOf({.Fire = listIndex + 1, .Step = stepIndex + 1});
}

void SoulFireSlot::SetSoulFire(int SoulFireGroupIndex, int SoulFireStep, int SoulFireEnchant) {
    _SoulFireGroupIndex = SoulFireGroupIndex;
    _SoulFireStep = SoulFireStep;
    _SoulFireEnchant = SoulFireEnchant;
    _Text_Step->SetText(SoulFireStageText(SoulFireStep));
}

void SoulFireSlot::SetSlotOpen(bool IsOpen, SoulFireInfoType eSoulFireInfoType) {
    const auto* steps = UICon_SoulFire::StepsOf(_SoulFireGroupIndex);
    // Stays null if the table has no row for this slot; both ways of drawing below accept that.
    const _TextData_SoulFire* step = steps && steps->Has(_SoulFireStep - 1) ? (*steps)[_SoulFireStep - 1] : nullptr;
    if (eSoulFireInfoType == SoulFireInfoType::Enchant)
        ShowLevel(step);
    else
        ShowStep(step, IsOpen);
    // Runs in both views, so a slot at its highest level keeps its effect while the window shows
    // steps.
    SetSoulFireEnchantMaxEffect_Actvie();
}
// Also undoes what ShowLevel may have left behind: the level text, a dead button and a black icon.
// A step that isn't reached, or has no row, gets the dark picture with its number, such as
// SoulFireBlack_7 for step 7.
void SoulFireSlot::ShowStep(const _TextData_SoulFire* step, bool isReached) {
    _Text_SoulFireEnchant->Object().SetActive(false);
    _Button->SetInteractable(true);
    Glow(isReached);
    _Icon->SetColor(Color::White);
    _Icon->SetSprite(UIManager::instance->GetSprite(
        isReached && step ? step->strSlotIconName : "SoulFireBlack_" + std::to_string(_SoulFireStep),
        AtlasType::BundleUIAtlas));
}
void SoulFireSlot::ShowLevel(const _TextData_SoulFire* step) {
    // A slot without a row counts as one that can be refined; only a row that forbids it makes the
    // button dead and the icon black.
    const bool canBeRefined = !step || step->CanBeRefined();
    const bool hasLevel = canBeRefined && _SoulFireEnchant >= 1;
    _Text_SoulFireEnchant->Object().SetActive(true);
    _Text_SoulFireEnchant->SetText(hasLevel ? PlusText(_SoulFireEnchant) : "");
    _Button->SetInteractable(canBeRefined);
    Glow(hasLevel);
    _Icon->SetColor(canBeRefined ? Color::White : Color::Black);
    SetSoulFireEnchantSlot_BGImage();
}
void SoulFireSlot::Glow(bool isLarge) {
    constexpr float Large = 1.3f;
    _RectTransform_SoulFireEnchantEffect->Object().SetLocalScale(Vector3::One * (isLarge ? Large : 1));
}

void SoulFireSlot::SetSoulFireEnchantSlot_BGImage() {
    static const char* const colours[] = {"", "Red", "Blue", "Yellow", "Green", "Orange"};
    // The colours are indexed by the number of the fire, from 1, so entry 0 is a filler. Fire 2
    // gives SoulFireBlue_None; a number outside 1 to 5 is kept from reading past the list.
    const bool isKnown = _SoulFireGroupIndex > 0 && _SoulFireGroupIndex < static_cast<int>(std::size(colours));
    _Icon->SetSprite(UIManager::instance->GetSprite(
        fmt::format("SoulFire{}_None", isKnown ? colours[_SoulFireGroupIndex] : ""), AtlasType::BundleUIAtlas));
}

void SoulFireSlot::SetSoulFireEnchantMaxEffect_Actvie() {
    const bool isAtLast =
        _SoulFireEnchant > 0 && !UICon_SoulFire::NextLevel({.Fire = _SoulFireGroupIndex, .Step = _SoulFireStep});
    for (const Ref<SceneObject>& effect : _Object_SoulFireEnchantEffect) effect->SetActive(isAtLast);
}

void SoulFireSlot::SetSoulFireInfo() {
    // Needs the window to be found, as the result is used unchecked.
    UIManager::instance->Find<UICon_SoulFire>(enum_UICon::UICon_SoulFire)
        ->_SoulFIreInfoCon->SetSelectFireInfo(_SoulFireStep);
}

// --- Turning pictures

void SoulFireRotate::Created() {
    _RectTr = Object().Rectangle();
}
void SoulFireRotate::Enabled() {
    // Every time it is shown, the picture starts from the same upright position.
    _RectTr->Object().SetLocalRotation(Quaternion::Euler(0, 0, 0));
}
void SoulFireRotate::Step() {
    Vector3 angle = _RectTr->Object().LocalRotation().EulerAngles();
    // Scaled by the time of the frame, so the speed doesn't depend on the frame rate: at 60
    // degrees a second, a frame of 0.02 seconds adds 1.2 degrees.
    angle.Z += Clock::FrameTime() * _RotateSpeed;
    _RectTr->Object().SetLocalRotation(Quaternion::Euler(angle));
}
