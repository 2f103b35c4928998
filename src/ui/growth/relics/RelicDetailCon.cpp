/*
 * Draws a relic's board and remembers which slot is chosen. The board gives its slots their parts
 * and lines; a slot then looks up the outcome and climax recorded for its part and derives its
 * state, flags, orb and frame from them. UpdateRelic redraws the picture, the slots and their
 * lines, then sets the window's effects. The choosing methods read isMaxLevel and isActivated,
 * which are as old as the last UpdateIcon, so after a change in the records a redraw has to come
 * before the next choice.
 */
#include "ui/growth/relics/RelicDetailCon.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/records/GrowthRecords.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/growth/relics/RelicLine.h"
#include "ui/growth/relics/RelicPartsInfoCon.h"
#include "ui/growth/relics/UICon_Relics.h"

COMPONENT(RelicDetailCon, Component, FIELDS(RelicImage, RelicIcons, Lines, RelicIndex, RelicLock), ACTIONS())
COMPONENT(RelicIcon, Component, FIELDS(Image_Relic, Image_Slot, RelicPartsID, _ClimaxEff), ACTIONS(ClickSlot))

namespace {
const _TextData_RelicPartsInfo* PartOf(const RelicIcon& slot) {
    return TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(slot.RelicPartsID);
}
// Gives 0 both for a part without a record and for a record whose outcome is 0, so callers treat
// the two alike.
int OptionOf(int part) {
    const auto held = Game().dicRelicParts_HoldData.Get(part);
    return held ? held->iRelic_Option : 0;
}
// Null means that the part has no climax entry, 0 that it has an entry but no climax yet; another
// number is the climax it has.
const int* ClimaxIn(const RelicIcon& slot) {
    return Game().dicRelicParts_ClimaxData.Find(slot.RelicPartsID);
}
} // namespace

// --- The board

// Layouts only give the places of the slots. Each slot comes after the one before it in the list.
void RelicDetailCon::Created() {
    RectTr = Object().Rectangle();
    for (int i = 0; i < RelicIcons.Count(); ++i) {
        RelicIcons[i]->DetailCon = this;
        if (i > 0) RelicIcons[i]->PrevRelic = RelicIcons[i - 1];
    }
}

void RelicDetailCon::Serve(int relic) {
    const auto* parts = TextDataHolder::GetTextData_RelicPartsInfo().m_dicRelicPartsMapping.Find(relic);
    // RelicIndex is 0 until the board has a relic, from its layout or from an earlier call, so a
    // second call changes nothing.
    if (RelicIndex != 0 || !parts) return;
    RelicIndex = relic;
    // With 6 slots and 4 parts, the last two slots keep the number they had; with more parts than
    // slots, the surplus parts get no slot.
    for (int i = 0; i < std::min(RelicIcons.Count(), parts->Count()); ++i)
        RelicIcons[i]->RelicPartsID = (*parts)[i]->iRelicParts_Index;
}

void RelicDetailCon::AddLine() {
    // The layout has to supply Lines[0], since it is the pattern for the copies.
    const Ref<SceneObject> line = SceneObject::Copy(&Lines[0]->Object(), Lines[0]->Object().Parent());
    line->SetLocalPosition({});
    // RelicLine::SetLine sets width, place and rotation but not the scale, so the scale has to be
    // right from here on.
    line->SetLocalScale(Vector3::One);
    Lines.Add(line->GetComponent<RelicLine>());
}

void RelicDetailCon::UpdateSlots() {
    for (int i = 0; i < RelicIcons.Count(); ++i) {
        if (!Lines.Has(i)) AddLine();
        RelicIcon& slot = *RelicIcons[i];
        // UpdateIcon comes first because SetLine colours the line by the State computed there.
        // Line i belongs to slot i and leads back to slot i - 1, so the first line stays hidden.
        slot.UpdateIcon();
        slot.SetLine(Lines[i]);
    }
}

void RelicDetailCon::UpdateRelic() {
    if (const auto* relic = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo.Get(RelicIndex))
        RelicImage->SetSpriteName(relic->strRelicSprite);
    UpdateSlots();
    const bool isComplete = RelicEffects::IsComplete(RelicIndex);
    const Ref<UICon_Relics> window = RelicWindow();
    RelicImage->SetColor(isComplete ? Color::White : ColectionColor);
    if (!window) return;
    RelicImage->Material = isComplete ? window->completeMaterial : "";
    window->SetCompleteEff(isComplete);
    // At its climax the relic has another glow, which takes the place of the one before.
    window->SetClimaxCompleteEff(isComplete && IsRelicClimaxComplete());
}

void RelicDetailCon::SelectRelic(const Ref<RelicIcon>& _SelectIcon) {
    // On a locked board a call also drops the earlier choice.
    SelectIcon = RelicLock ? nullptr : _SelectIcon;
    const Ref<UICon_Relics> window = RelicWindow();
    if (!SelectIcon || !window) return;
    window->PartsInfoCon->Object().SetActive(true);
    window->PartsInfoCon->SelectRelicInfo(SelectIcon->RelicPartsID);
    window->SetSelectEff(SelectIcon);
}

bool RelicDetailCon::SelectNextRelic(int RelicPartsIndex) {
    const Ref<RelicIcon>* named =
        RelicIcons.Find([&](const Ref<RelicIcon>& slot) { return slot->RelicPartsID == RelicPartsIndex; });
    if (named && !(*named)->isMaxLevel) {
        SelectRelic(*named);
        return true;
    }
    // Reached if the part is at its best or has no slot here. With slots for the parts 11, 12 and
    // 13, where just 12 is unfinished, 13 leads to 12, but 11 gives false.
    const bool isFirst = named && *named == RelicIcons.First();
    return !isFirst && SelectUnfinished();
}
bool RelicDetailCon::SelectUnfinished() {
    const Ref<RelicIcon>* unfinished = RelicIcons.Find([](const Ref<RelicIcon>& slot) { return !slot->isMaxLevel; });
    if (unfinished) SelectRelic(*unfinished);
    return unfinished != nullptr;
}

void RelicDetailCon::OpenRelic() {
    if (SelectIcon) SelectIcon->UpdateIcon();
}
bool RelicDetailCon::CheckSlotShape() const {
    return SelectIcon && SelectIcon->bIsShape4;
}

Vector2 RelicDetailCon::GetSlotAnchoredPosition(const Ref<RelicIcon>& relicIcon) const {
    // Brings the slot's place to the board's scale: a slot at (100, -40) on a board scaled by 0.5
    // gives (50, -20).
    const Vector2 place = relicIcon->RectTr->AnchoredPosition();
    const Vector3 scale = Object().LocalScale();
    return {place.X * scale.X, place.Y * scale.Y};
}
Vector2 RelicDetailCon::GetStepAnchoredPosition() const {
    return SelectIcon ? GetSlotAnchoredPosition(SelectIcon) : Vector2{};
}

Ref<RelicIcon> RelicDetailCon::GetNextStepAnchoredPosition() const {
    // Restoring a new part goes before improving an old one: if slot 2 is below its best and slot
    // 4 is not restored, slot 4 is next. If all are at their best, the last slot is returned, and
    // a board without slots gives null.
    for (const Ref<RelicIcon>& slot : RelicIcons)
        if (!slot->isActivated) return slot;
    for (const Ref<RelicIcon>& slot : RelicIcons)
        if (!slot->isMaxLevel) return slot;
    return RelicIcons.Empty() ? nullptr : RelicIcons.Last();
}

// --- The climax

bool RelicDetailCon::IsRelicClimaxTry() const {
    // Reads the records and not isMaxLevel, so the answer doesn't depend on the last redraw. A
    // slot whose part isn't in the table doesn't stand in the way.
    return RelicEffects::IsComplete(RelicIndex) && std::ranges::all_of(RelicIcons, [](const Ref<RelicIcon>& slot) {
               const _TextData_RelicPartsInfo* part = PartOf(*slot);
               return !part || RelicEffects::IsAtItsBest(*part, OptionOf(slot->RelicPartsID));
           });
}
bool RelicDetailCon::IsRelicClimaxComplete() const {
    return std::none_of(RelicIcons.begin(), RelicIcons.end(), [](const Ref<RelicIcon>& slot) {
        const int* climax = ClimaxIn(*slot);
        return climax && *climax == 0;
    });
}

// --- A slot

RelicIcon::RelicIcon() : Component(Steps::None), State(RelicIconState::Lock) {}

void RelicIcon::Created() {
    RectTr = Object().Rectangle();
}
void RelicIcon::Enabled() {
    // Goes before SetLine, which passes the new State on to the line.
    UpdateIcon();
    SetLine();
}

// The orb shows how good the outcome is.
static RelicSpriteType OrbOf(const _TextData_RelicPartsInfo& part, int option) {
    if (option == 0) return RelicSpriteType::Unactivated;
    if (RelicEffects::IsAtItsBest(part, option)) return RelicSpriteType::High;
    // Of three outcomes, 2 gives Middle and 1 gives Low. Of two, 1 already gives Middle, because 2
    // - 1 = 1.
    return option == RelicEffects::OutcomesOf(part) - 1 ? RelicSpriteType::Middle : RelicSpriteType::Low;
}
void RelicIcon::UpdateIcon() {
    const _TextData_RelicPartsInfo* part = PartOf(*this);
    const RelicSpriteType orb = part ? OrbOf(*part, OptionOf(RelicPartsID)) : RelicSpriteType::Unactivated;
    const int* climax = part ? ClimaxIn(*this) : nullptr;
    const bool isAtClimax = climax && *climax != 0;
    ComputeState();
    const bool isLocked = State == RelicIconState::Lock;
    // A locked slot doesn't count as activated even if an outcome is recorded for its part,
    // whereas isMaxLevel goes by the orb alone.
    isActivated = !isLocked && orb != RelicSpriteType::Unactivated;
    isMaxLevel = orb == RelicSpriteType::High;

    Image_Relic->Object().SetActive(part != nullptr);
    ShowPart(_ClimaxEff, isAtClimax);
    // Leaves after the flags are set, so that a slot without a known part has both at false.
    if (!part) return;
    SetRelicSprite(isAtClimax ? RelicSpriteType::Extreme : orb);
    // The shape is told from the sprite's name, so another frame with four corners would have to
    // be added here.
    bIsShape4 = part->strSlotName == "Relic_SlotActivated";
    Image_Slot->SetSprite(UIManager::instance->GetSprite(part->strSlotName, AtlasType::BundleUIAtlas));
    Image_Slot->SetColor(isLocked ? DEFINE::GrayColor : Color::White);
    // Unlock is the state of a first part, which has no line leading back from it.
    if (Line && State != RelicIconState::Unlock) Line->SetRelicIconState(State);
}

// A part can be restored once the part before it is restored. The first part has none before it.
static RelicIconState StateAfter(int partBefore) {
    if (OptionOf(partBefore) != 0) return RelicIconState::Open;
    return partBefore == 0 ? RelicIconState::Unlock : RelicIconState::Lock;
}
// State depends on the part before, not on this one: a restored part and one that waits to be
// restored can both be Open, and isActivated tells them apart.
void RelicIcon::ComputeState() {
    const _TextData_RelicPartsInfo* part = PartOf(*this);
    State = part ? StateAfter(part->iPrevIndex) : RelicIconState::Lock;
}

void RelicIcon::SetLine() {
    ShowPart(Line, bool(PrevRelic));
    // RectTr is set in each slot's own Created, so either end may still lack it; a later redraw
    // then places the line.
    if (!Line || !PrevRelic || !PrevRelic->RectTr || !RectTr) return;
    // The line starts at this slot and points back: from (300, 0) to a slot at (100, 0) the
    // direction is (-200, 0).
    Line->SetLine(RectTr->AnchoredPosition(), PrevRelic->RectTr->AnchoredPosition() - RectTr->AnchoredPosition());
    Line->SetRelicIconState(State);
}
void RelicIcon::SetLine(const Ref<RelicLine>& _Line) {
    Line = _Line;
    SetLine();
}

void RelicIcon::ClickSlot() {
    // A handler takes the whole press, so SelectRelic isn't called here. Without one, presses
    // during a restoration are ignored, and the chosen part stays the same.
    if (DetailCon->OnSlot) return DetailCon->OnSlot(*this);
    const Ref<UICon_Relics> window = RelicWindow();
    if (!window || !window->bisRestoring()) DetailCon->SelectRelic(this);
}

void RelicIcon::SetRelicSprite(RelicSpriteType spriteType) {
    // The names stand in the order of the values of RelicSpriteType, which serve as places in this
    // array.
    static const char* const orbs[] = {"Relic_UnactivatedOrb", "Relic_LowOrb", "Relic_MiddleOrb", "Relic_HighOrb",
                                       "Relic_ExtremeHighOrb"};
    // A negative value becomes a huge size_t, so the one comparison below catches both ends.
    const auto place = static_cast<size_t>(spriteType);
    if (place >= std::size(orbs)) return Log::Error("올바르지 않은 SpriteType: {}", EnumName(spriteType));
    std::string name = orbs[place];
    if (spriteType != RelicSpriteType::Unactivated && Localization::Language() != "Korean")
        name += "_" + Localization::Language(); // the pictures have the grade written on them, so each language has its
                                                // own
    Image_Relic->SetSprite(UIManager::instance->GetSprite(name, AtlasType::BundleUIAtlas));
}
