/*
 * Lists the clan's raids and, beside them, the panel of the boss that is summoned now. Open fills
 * the rows from the table, starts with no boss and asks the server; the answer comes back through
 * Receive_RaidProcess to ShowCalled, which makes room for the panel. The panel's i32CurBossIndex
 * is shared state: Request_RaidProcess sends it, so it must be set before a request about that
 * boss.
 */
#include "ui/clans/MunpaRaidCon.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/Control_MunpaRaid_Detail.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/RowPool.h"

COMPONENT(ListItem_Munpa_Raid, ListItem, FIELDS(Text_BossName, Text_summonGrade, Img_RaidBg),
          ACTIONS(ClickListItem, ClickRewardList))
COMPONENT(MunpaRaidCon, UICon, FIELDS(ScrollRect_Raids, listItem_Munpa_Raids, control_MunpaRaid_),
          ACTIONS(Request_RaidProcess))

// --- A raid in the list

void ListItem_Munpa_Raid::Setting(const _TextData_MunpaRaid& info) {
    // The row keeps a pointer to the table's entry and reads it at each press. Setting must
    // therefore run before a press, and the entry must live as long as the row uses it.
    data = &info;
    Text_BossName->SetText(info.strDungeon_BossName);
    Text_summonGrade->SetText(ClanGradeInText(info.iSpawnRank));
    Img_RaidBg->SetSprite(UIManager::instance->GetSprite(info.strDungeon_ImageName, AtlasType::BundleUIAtlas));
}
void ListItem_Munpa_Raid::ClickListItem() {
    Game().networkMain->BangPa_BossInfo_Request(data->iIndex, data->iLevel);
}
void ListItem_Munpa_Raid::ClickRewardList() {
    UIManager::instance->Confirm_DropItemMunpaRaid(data->iIndex);
}

// --- The page

void MunpaRaidCon::Open() {
    Object().SetActive(true);
    const List<_TextData_MunpaRaid*> raids =
        TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo_Each.Values();
    ShowRows(listItem_Munpa_Raids, raids.Count(), [&](int i, ListItem_Munpa_Raid& row) { row.Setting(*raids[i]); });
    // Starts with no boss, so the panel doesn't show an old one until the answer arrives.
    ShowCalled(0, 0);
    RaidProcess_Update();
}
void MunpaRaidCon::ShowCalled(int boss, int difficulty) {
    // Rows get narrower while the panel is open, so that all raids stay in view.
    constexpr float RoomOfPanel = 624, Wide = 608, Narrow = 400;
    // The panel is set first, because the widths below depend on whether it is shown afterwards.
    control_MunpaRaid_->Setting(boss, difficulty);
    RectTransform& list = *ScrollRect_Raids->Object().Rectangle();
    // Only the right edge moves: its offset is -624 with the panel and 0 without it, while the
    // height's offset is kept.
    list.SetOffsetMax({IsShown(control_MunpaRaid_) ? -RoomOfPanel : 0, list.OffsetMax().Y});
    for (const Ref<ListItem_Munpa_Raid>& raid : listItem_Munpa_Raids)
        if (const auto room = raid->Object().GetComponent<LayoutElement>())
            room->SetPreferred({IsShown(control_MunpaRaid_) ? Narrow : Wide, -1});
}
void MunpaRaidCon::Disabled() {
    if (!UIManager::instance) return; // the scene is being destroyed
    if (const auto raid = Opened<UICon>(enum_UICon::UICon_Confirm_MunpaRaid)) raid->Close();
}

void MunpaRaidCon::Receive_RaidInfo(int _i32BossIndex) {
    if (TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo.Contains(_i32BossIndex))
        UIManager::instance->Confirm_MunpaRaidInfo(_i32BossIndex);
}

void MunpaRaidCon::Request_RaidProcess(RaidProcess_Type _Type) {
    // Only joining takes the player to another map, so only that is refused when warping isn't
    // possible. The other requests go out regardless.
    if (_Type == RaidProcess_Type::Join && !Game().MayWarp()) return;
    Game().networkMain->BangPa_BossProcess_Request(control_MunpaRaid_->i32CurBossIndex, ToInt(_Type));
}
void MunpaRaidCon::RaidProcess_Update() {
    // A player who fights the boss sees that fight's own time, which the answer would overwrite.
    if (!IsOnMap(enum_MapType::BangpaBossRaidField)) Request_RaidProcess(RaidProcess_Type::Summon_Check);
}
void MunpaRaidCon::Receive_RaidProcess(int _i32BossIndex, int difficulty, int _i32Type) {
    // The return also ends the exchange. Any other answer leads to a new Summon_Check below, and
    // if a check's own answer did so too, the requests would never stop.
    if (RaidProcess_Type{_i32Type} == RaidProcess_Type::Summon_Check) return ShowCalled(_i32BossIndex, difficulty);
    // Must come before the update, which sends this index with its request.
    control_MunpaRaid_->i32CurBossIndex = _i32BossIndex;
    RaidProcess_Update();
}
