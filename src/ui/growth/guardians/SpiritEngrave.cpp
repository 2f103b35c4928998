/*
 * Runs the panel on which a stone engraves a stat into a held guardian or transform. The choice
 * consists of a spirit, kept by index, and a slot with a stone; SetButton weighs both. _e_State
 * carries a round from Ready through the wait for the server and the effect back to Ready, and
 * ClickEngrave sends only in Ready, so rounds can't overlap. The answer enters through
 * ClickEngrave_ServerRespone and starts the routine that plays the effect and then refreshes the
 * slots. Once changed, the stat is also shown in the window's details through RefreshInfo.
 */
#include "ui/growth/guardians/SpiritEngrave.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_EngraveTransform.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/widgets/TextArr.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/TransformEngrave_Material.h"
#include "ui/hud/dialogs/ExplanationWindows.h"
#include "ui/items/GradeGlow.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(SpiritEngrave, UICon,
          FIELDS(Image_TransformBig, Image_TransformNameBG, Effect_GradeBg, Text_TransformName, _Materials,
                 _RectTr_EffSelectMaterial, _TextArr_CurStat, _TR_BaseRect_CurStat, _TR_BaseRect_AfterStat,
                 _GObj_EngraveEff, _Button_Engrave, Explain_EngraveMaterial, WaitTime),
          ACTIONS(ClickEngrave))
COMPONENT(Control_Transform_Engrave, SpiritEngrave, FIELDS(), ACTIONS())
COMPONENT(Control_Sinsu_Engrave, SpiritEngrave, FIELDS(), ACTIONS())

namespace {
using enum Control_Transform_Engrave_e_State;

const TextData_EngraveTransform& Engravings() {
    return TextDataHolder::GetTextData_EngraveTransform();
}
// A missing entry switches engraving off just as "0" does; any other value switches it on.
bool IsSwitchedOn() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    return defines.Has("TransformEngrave") && defines.Value("TransformEngrave") != "0";
}
} // namespace

SpiritEngrave::SpiritEngrave(const Spirits& spirits) : _e_State(State::Close), all(spirits) {}

// --- Opening and closing

void SpiritEngrave::Created() {
    // The slots know nothing of the choice; they report switches and clicks, and the panel decides
    // what is selected.
    for (const Material& slot : _Materials) {
        slot->Regist(slot->OnSwitched, this, &SpiritEngrave::OnSwitch_Material);
        slot->Regist(slot->_Event_OnClick_Explain, this, &SpiritEngrave::OnClickMaterialExplain);
        slot->Regist(slot->_Event_OnClick_ItemIcon, this, &SpiritEngrave::ClickMaterial);
    }
}
void SpiritEngrave::InitUI() {
    UICon::InitUI();
    _e_State = Ready;
}

void SpiritEngrave::Open() {
    // Close leaves the state at Close, by which Open_TransformIndex notices that nothing was
    // opened.
    if (!IsSwitchedOn()) return Close();
    UICon::Open();
    SetMaterial(enum_SetToEngraveGroupType::Auto);
    ShowPart(_GObj_EngraveEff, false);
    _e_State = Ready;
    // Closing stops the routine but not the effects that it has started on the slots, so they are
    // switched off here.
    for (const Material& slot : _Materials) slot->DeActiveEffect();
}

void SpiritEngrave::Open_TransformIndex(int i32TransformIndex) {
    Open();
    if (_e_State == State::Close) return; // engraving is switched off
    Set_Transtrom(i32TransformIndex);
    ClickMaterial_Arr(0);
}

// Also the way out when engraving is switched off or a spirit is unknown, so it may run on a panel
// that was never open. It resets the spirit but keeps the selected slot, which SetMaterial checks
// again at the next opening.
void SpiritEngrave::Close() {
    UICon::Close();
    _e_State = State::Close;
    ShowPart(Image_TransformBig, false);
    for (const Ref<SceneObject>& effect : Effect_GradeBg) ShowPart(effect, false);
    ShowPart(Image_TransformNameBG, false);
    Text_TransformName->SetText("");
    _i32SelectTransform_Index = 0;
    // Ends a round that is still running; its last steps would choose the spirit again and set the
    // state to Ready.
    StopEngraveAnimation();
    RefreshInfo();
}

// --- What is engraved

void SpiritEngrave::Set_Transtrom(int index) {
    const auto spirit = all.Find(index);
    if (!spirit) return Close();
    Image_TransformBig->SetSprite(all.Portrait(*spirit));
    ShowPart(Image_TransformBig, true);
    UIManager::instance->GradeEffectOn(spirit->Grade, Effect_GradeBg);
    _i32SelectTransform_Index = spirit->Index;
    Image_TransformNameBG->SetSprite(NameBack(spirit->Grade));
    ShowPart(Image_TransformNameBG, true);
    spirit->ShowName(Text_TransformName);
    ShowEngraved(index);
    SetButton();
}

void SpiritEngrave::ShowEngraved(int index) {
    const auto held = all.Held(index);
    // A spirit that the player doesn't have is looked up with 0. Of the two parts below, one is
    // always shown: the stat if the table has a row for the engraving, otherwise the base part.
    const auto* row = Engravings().m_dicTextData_EngraveTransformInfo.Get(held ? held->Engraved : 0);
    ShowPart(_TextArr_CurStat->TR_Parent(), row != nullptr);
    ShowPart(_TR_BaseRect_CurStat, !row);
    if (!row) return;
    const StatText text = GetString_Stat(row->_i32ItemDetailOption, row->_i32Value_ItemOption);
    // Place 1 takes the name and place 0 the value, not the other way round.
    _TextArr_CurStat->_TextArr[1]->SetText(text.Name);
    _TextArr_CurStat->_TextArr[0]->SetText(text.Value);
}
// Clicks the chosen row again to renew the details, but only while the window is shown and its
// list is active.
void SpiritEngrave::RefreshInfo() {
    const auto window = Object().GetComponentInParent<SpiritWindow>();
    if (window && IsShown(window) && window->Info().Object().ActiveInHierarchy()) window->Info().ReClickListItem();
}

// --- Stones

void SpiritEngrave::SetMaterial(enum_SetToEngraveGroupType how) {
    // Groups take the slots in the order of the table, and a group of the other kind uses up none.
    // If the groups are transform, guardian, transform, the transforms' panel fills slots 0 and 1
    // with the first and third and hides the rest. Groups left over when the slots run out are not
    // shown.
    int place = 0;
    for (const auto& [group, materials] : Engravings().m_dicTextData_EachGroup_List_Material) {
        if (Engravings().IsGroupOfGuardians(group) != IsOfGuardians()) continue;
        if (!_Materials.Has(place)) break;
        _Materials[place++]->SetToEngraveGroup(group, how);
    }
    for (; _Materials.Has(place); ++place) ShowPart(_Materials[place], false);
    // The selected slot may now hold another stone or none. Clicking it again takes over its stone
    // or clears the selection, and sets the button in both cases.
    ClickMaterial(_SelectedMaterials);
}

// A place out of range passes null on, which clears the selection.
void SpiritEngrave::ClickMaterial_Arr(int i32MaterialArr) {
    ClickMaterial(_Materials.Has(i32MaterialArr) ? _Materials[i32MaterialArr] : nullptr);
}

void SpiritEngrave::ClickMaterial(Material slot) {
    if (!slot || !slot->HasMaterial()) return SelectNothing();
    LayFrame(_RectTr_EffSelectMaterial->Object(), slot->Object(), {10, 10});
    // Must be set before the next call, because SetButton at its end reads the stone from the
    // selected slot and not from the argument.
    _SelectedMaterials = slot;
    SelectMaterial_ItemIndex(slot->_ItemIcon->itemInfo->iItem_Index);
}

void SpiritEngrave::OnSwitch_Material(Material slot) {
    if (_Materials.Contains(slot)) ClickMaterial(slot);
}

// Reads the stone from the slot each time instead of storing it, so the index stays right when the
// slot switches to another stone.
int SpiritEngrave::_i32SelectMaterialItemIndex() const {
    const auto* stone = _SelectedMaterials ? _SelectedMaterials->_ItemIcon->itemInfo : nullptr;
    return stone ? stone->iItem_Index : NoStone;
}

// The item's iSpecialIndex is the group whose stats and ranges the stone can give. If the item or
// its group is missing from the tables, the log names which, and the selection is dropped so that
// the button goes off.
void SpiritEngrave::SelectMaterial_ItemIndex(int item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    const auto* ranges =
        row ? Engravings().m_dicTextData_EachGroup_EngraveTransform_MinMaxValue.Find(row->iSpecialIndex) : nullptr;
    if (!ranges) {
        Log::Error("Control_Transform_Engrave - SelectMaterial_ItemIndex Error : {} Not Has Data - {}",
                   row ? "m_dicTextData_Each_EngraveTransform_MinMaxValue" : "m_dicTextData_ItemInfo_New", item);
        return SelectNothing();
    }
    // The base part fills the space only if the group has no stats to offer.
    ShowPart(_TR_BaseRect_AfterStat, ranges->Empty());
    SetButton();
}
void SpiritEngrave::SelectNothing() {
    _SelectedMaterials = nullptr;
    ShowPart(_RectTr_EffSelectMaterial, false);
    ShowPart(_TR_BaseRect_AfterStat, true);
    SetButton();
}

SpiritEngrave::StatText SpiritEngrave::GetString_Stat(int i32Stat, int i32Value) {
    return {GameNames::StatName(i32Stat), StatInColumn(i32Value, GameNames::StatUnit(i32Stat))};
}
SpiritEngrave::StatText SpiritEngrave::GetString_Stat(int i32Stat, int i32MinValue, int i32MaxValue) {
    return {GameNames::StatName(i32Stat), StatRange(i32MinValue, i32MaxValue, GameNames::StatUnit(i32Stat))};
}

// The group comes from the table of engraving stones here, not from iSpecialIndex. A slot without
// a stone, or a stone without a group or ranges, opens no explanation.
void SpiritEngrave::OnClickMaterialExplain(Material slot) {
    if (!slot || !IsShown(slot->_ItemIcon) || !slot->_ItemIcon->itemInfo) return;
    const auto& item = *slot->_ItemIcon->itemInfo;
    const int* group = Engravings().m_dicTextData_Each_EngraveMaterial_Index_GroupIndex.Find(item.iItem_Index);
    const auto* ranges =
        group ? Engravings().m_dicTextData_EachGroup_EngraveTransform_MinMaxValue.Find(*group) : nullptr;
    if (!ranges) return;
    List<std::string> lines;
    for (const auto& [stat, range] : *ranges) {
        const StatText text = GetString_Stat(range._i32ItemDetailOption, range._i32Min, range._i32Max);
        lines.Add(text.Name + " " + text.Value);
    }
    Explain_EngraveMaterial->Open(Join(lines, "\n"),
                                  ReplaceAll(Words("UI.Transform.EngraveExpect.Window.Title"), "<ITEMNAME>",
                                             item.NameInText(slot->_ItemIcon->boundType)));
}

// --- Engraving

bool SpiritEngrave::CheckCanEngrave() const {
    // The order matters: the stone is counted only once the item table has confirmed it, so no
    // count is asked for without a known item.
    return all.Held(_i32SelectTransform_Index) &&
           TextDataHolder::GetTextData_ItemInfo().Find(_i32SelectMaterialItemIndex()) &&
           Game().CountToSpend(_i32SelectMaterialItemIndex()) > 0;
}
void SpiritEngrave::SetButton() {
    const bool can = CheckCanEngrave();
    _Button_Engrave->SetInteractable(can);
    SetLit(_Button_Engrave->GetComponent<Image>(), can);
}

// A missing spirit is told even during a round, but from there on a click does nothing unless the
// state is Ready. The stone is fetched from the bag at this moment, and 0 means that none was
// found.
void SpiritEngrave::ClickEngrave() {
    if (!all.Held(_i32SelectTransform_Index)) return ToastWords("UI.Transform.EngraveError.NotHasTransform");
    if (_e_State != Ready) return;
    const uint64_t unique = Game().GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(_i32SelectMaterialItemIndex());
    if (unique == 0) return ToastWords("UI.Transform.EngraveError.Explain_NoHasItem");
    // Set before the request goes out, so that a second click can't send another stone while the
    // first is on its way.
    _e_State = Engrave_ServerWait;
    Requests::Ask(
        *this, [&] { Game().networkMain->Transform_Engrave(_i32SelectTransform_Index, unique); },
        [this](RequestEnd) {
            // If the answer has already started the effect, the state has moved on and must stay,
            // or the button would work in the middle of it.
            if (_e_State == Engrave_ServerWait) _e_State = Ready; // the request has ended without a result
        });
}

void SpiritEngrave::ClickEngrave_ServerRespone(int i32Result, int i32TransformIndex) {
    // A visible panel plays a success, or is ready again after a failure. One that is switched on
    // but hidden by a parent closes, so it doesn't come back later still waiting. One that is
    // switched off ignores the answer, which may have been meant for the other window.
    if (Object().ActiveInHierarchy()) {
        if (i32Result == 0)
            Start_EngraveAnimation(i32TransformIndex);
        else
            _e_State = Ready;
    } else if (Object().ActiveSelf()) {
        Close();
    }
}

// Stops an earlier run first, so that two routines never change the state and the slots at the
// same time.
void SpiritEngrave::Start_EngraveAnimation(int index) {
    StopEngraveAnimation();
    RefreshInfo(); // the new stat counts already
    Start(_IE_Animation_Engrave, IE_EngraveAnimation(index));
}
void SpiritEngrave::StopEngraveAnimation() {
    Stop(_IE_Animation_Engrave);
    ShowPart(_GObj_EngraveEff, false);
}

Routine SpiritEngrave::IE_EngraveAnimation(int index) {
    _e_State = Engrave_Effect;
    // The server's answer decides which spirit is shown, even if the player has chosen another one
    // meanwhile.
    if (_i32SelectTransform_Index != index) Set_Transtrom(index);
    // Slots that hold the stone in use light up. They are filled anew only after the effect, so
    // the spent stone stays in view until then.
    for (const Material& slot : _Materials)
        if (IsShown(slot) && slot->_ItemIcon->index == _i32SelectMaterialItemIndex()) slot->ActiveEffect();
    UISoundManager::Play(SoundType::강화_성공);
    // With a WaitTime of 1 the round lasts 1.6 seconds: 1 before the main effect, 0.5 while it
    // plays and 0.1 to end. ClickEngrave sends nothing in all that time.
    co_await Seconds(WaitTime);
    ShowPart(_GObj_EngraveEff, false); // off and on again, so that the effect starts from its beginning
    ShowPart(_GObj_EngraveEff, true);
    co_await Seconds(0.5f);
    _e_State = Engrave_Ending;
    co_await Seconds(0.1f);
    ShowPart(_GObj_EngraveEff, false);
    // Now the slots and the spirit are brought up to date, which also sets the button by the
    // stones that are left. The state turns to Ready only after that, so the next click works with
    // the new choice.
    SetMaterial(enum_SetToEngraveGroupType::RemainSameItem_If_It_Same_GroupIndex_And_HasItem);
    Set_Transtrom(index);
    _e_State = Ready;
    RefreshInfo();
}

// --- The twins

Control_Transform_Engrave::Control_Transform_Engrave() : SpiritEngrave(Spirits::Transforms()) {}
Control_Sinsu_Engrave::Control_Sinsu_Engrave() : SpiritEngrave(Spirits::Guardians()) {}
