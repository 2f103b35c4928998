/*
 * Lists the looks open to the player, shows the chosen one as a mount in the view, and asks the
 * server to wear it or take it off. Choosing runs from SetSelectedSkinInfo through ShowMount to
 * FlagModelSet, and they share iSelectedSkinIdx, which must be set before the models are. The
 * buttons only send requests. The panel itself changes when SetSkinIndex or SetFlag is called with
 * the outcome.
 */
#include "ui/growth/tablets/MapaeAppearanceCon.h"

#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/RideRules.h"
#include "game/texts/TextColours.h"
#include "map/FlagMarkShaderTest.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/tablets/MountView.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MapaeAppearanceCon, Component,
          FIELDS(Text_CurrentMapaeSkinName, Text_Nothing, Obj_ModelFrame, Button_Equip, Button_Dequip, Img_CheckMark,
                 Obj_MunpaFlagVisible, Image_Model),
          ACTIONS(ClickEquipSkin, ClickDequipSkin, ClickFlagVisible))

namespace {
// Without an own character this counts as off, so the callers need no check of their own.
bool IsFlagOn() {
    const Ref<PC> own = OwnCharacter();
    return own && own->HasFlag();
}
void RequestLook(ENUM_MAPAE_REQUEST_TYPE type, int look) {
    Game().networkMain->RegistMapae(ToInt(type), look, 0);
}
} // namespace

void MapaeAppearanceCon::Open() {
    Object().SetActive(true);
    ShowPart(Img_CheckMark, IsFlagOn());
    SetCurrentSkinInfo(TabletOfLook());
    const auto* level =
        TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Game().munpa_Level);
    // The switch for the flag appears only for a member of a clan whose level has a row in the
    // table and opens the flag.
    ShowPart(Obj_MunpaFlagVisible, OwnClanUnique() != 0 && level && level->Opens(level->Flag));
}
// The view is switched off along with the panel; SetSelectedSkinInfo turns it on again when a
// mount is shown.
void MapaeAppearanceCon::Close() {
    AppearanceModelOnOFf(false);
    Object().SetActive(false);
}

// --- The list

void MapaeAppearanceCon::AddGradeList(std::optional<int> rank) {
    const auto& table = TextDataHolder::GetTextData_MapaeCollectionInfo();
    const auto& grades = table.m_dicTextData_MapaeCollectionGradeInfo;
    // The cash rank is listed only if the table has it and HasCashTablets agrees.
    const bool hasCash = grades.Contains(Tablets::CashRank) && Tablets::HasCashTablets();
    List_MapaeSkin.Clear();
    // A look gets into the list if at least one copy was ever collected and the table marks it as
    // shown. A collected tablet with bShow 0 is left out.
    for (int each : Tablets::RanksOf(rank, hasCash))
        for (int look : grades.Get(each))
            if (Game().dicMapae_CollectionData.Get(look) >= 1 &&
                table.m_dicTextData_MapaeCollectionInfo[look]->bShow == 1)
                List_MapaeSkin.Add(look);
    // The list must be complete by now, because the scroll gets its number of rows from it.
    if (const Ref<UICon_Mapae> window = Tablets::Window())
        window->infiniteScroll->RefillInPlace(List_MapaeSkin.Count());
}
void MapaeAppearanceCon::SelectRowOf(int index) {
    const Ref<UICon_Mapae> window = Tablets::Window();
    if (!window || index == 0) return;
    for (const Ref<ListItem>& each : window->infiniteScroll->list_ListItem) {
        const auto row = each.As<ListItem_Mapae>();
        // Only rows that are shown now can be found, so a look outside the visible part is in the
        // view without being chosen in the list. The first match ends the search.
        if (row && row->iEachIndex == index && IsShown(row)) return window->SelectMapae(row);
    }
}
void MapaeAppearanceCon::ClickMapaeIcon(const Ref<ListItem_Mapae>& mapae) {
    // A second click on the same look does nothing, so the mount isn't loaded anew and its
    // animation doesn't start over.
    if (iSelectedSkinIdx != mapae->iEachIndex) SetSelectedSkinInfo(mapae->iEachIndex);
}

// --- The view

void MapaeAppearanceCon::AppearanceModelOnOFf(bool bOn) {
    ShowPart(Obj_ModelFrame, bOn);
    ShowPart(Text_Nothing, !bOn);
    if (Image_Model) Image_Model->SetShown(bOn);
}
bool MapaeAppearanceCon::ShowMount(int index) {
    const auto* row = Tablets::RowOf(index);
    if (!row) return false;
    Text_CurrentMapaeSkinName->SetText(row->strMapae_Name);
    PaintInGrade(Text_CurrentMapaeSkinName, row->iMapae_Rank);
    AppearanceModelOnOFf(true);
    ModelSocket& mount = *Image_Model->AppearanceModelSocket;
    mount.SetModel(MODEL_TYPE::HORSE, row->strMapae_Model, true);
    mount.SetStartType(static_cast<float>(Random::Range(0, 2)));
    mount.SetAnimation("HorseStart");
    // The flag comes last: it depends on the rank of iSelectedSkinIdx, which SetSelectedSkinInfo
    // has already set to this mount.
    FlagModelSet();
    return true;
}
void MapaeAppearanceCon::SetCurrentSkinInfo(int index) {
    SetSelectedSkinInfo(index);
    SelectRowOf(index);
}
void MapaeAppearanceCon::SetSelectedSkinInfo(int index) {
    iSelectedSkinIdx = index;
    if (index == 0) {
        Text_CurrentMapaeSkinName->SetText("");
        AppearanceModelOnOFf(false);
        ShowPart(Button_Dequip, false);
        ShowPart(Button_Equip, false);
        return;
    }
    if (!ShowMount(index)) return;
    // Just one of the two buttons is visible. While no look is worn, imapae_Skin is 0 and can't
    // equal the index here, so a mount that comes from the tablet itself offers the button to
    // equip.
    const bool isWorn = index == Game().imapae_Skin;
    ShowPart(Button_Dequip, isWorn);
    ShowPart(Button_Equip, !isWorn);
}
void MapaeAppearanceCon::FlagModelSet() {
    const Ref<ModelSocket> flag = Image_Model ? Image_Model->FlagModelSocket : nullptr;
    if (!flag) return;
    const bool isOn = IsFlagOn();
    flag->Object().SetActive(isOn);
    const auto* row = Tablets::RowOf(iSelectedSkinIdx);
    // The cloth of the flag follows the rank of the mount in the view; if the tables don't have
    // that mount, bestRank is used.
    flag->SetModel(MODEL_TYPE::FLAG, LookOfRank(row ? row->iMapae_Rank : bestRank).Flag, true);
    if (isOn) flag->SetAnimationPlayed("HorseStart", 0);
    const Ref<PC> own = OwnCharacter();
    const auto mark = flag->Object().GetComponentInChildren<FlagMarkShaderTest>();
    // The clan's mark is put on only when both the mark and its background are there.
    if (mark && own && own->MunpaMark && own->MunpaMarkBg) own->PutMarkOn(*mark);
}

// --- Answers

void MapaeAppearanceCon::SetSkinIndex(int index) {
    if (!Object().ActiveSelf()) return; // a closed panel reads the present look when it opens
    SetCurrentSkinInfo(TabletOfLook(index));
}
void MapaeAppearanceCon::SetFlag() {
    ShowPart(Img_CheckMark, IsFlagOn());
    const Ref<MountView>& view = Image_Model;
    if (!view || !view->Turntable) return;
    view->AppearanceModelSocket->SetAnimation("HorseIdle");
    FlagModelSet();
}

// --- Buttons

void MapaeAppearanceCon::ClickEquipSkin() {
    if (iSelectedSkinIdx != 0) RequestLook(ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_EQUIP_SKIN, iSelectedSkinIdx);
}
void MapaeAppearanceCon::ClickDequipSkin() {
    // What counts here is the look that is worn, not the one in the view, so the request carries 0
    // as its look.
    if (Game().imapae_Skin != 0) RequestLook(ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_UNEQUIP_SKIN, 0);
}
void MapaeAppearanceCon::ClickFlagVisible() {
    // Asks for the opposite of the present state. The check mark isn't touched here; SetFlag
    // redraws it from the character.
    Game().networkMain->SendHorseFlagAvailable(!IsFlagOn());
}
