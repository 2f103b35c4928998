/*
 * Fills four kinds of rows from the game's tables and the server's figures, and sends the player's
 * requests to enter a castle or warp to a tower. A row whose table entries are missing hides
 * itself, except that of a server's army, which needs none. Times run through CountDown members
 * that call back with the seconds left, so texts change without a new answer. The rows can be
 * filled again and again, so each SetListItem must replace what the last one showed.
 */
#include "ui/castles/siege/QuickCastleRows.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/CastleTables.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/castles/CastleOwner.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/UIManager.h"
#include "world/LifeBars.h"

using namespace CastleViews;

COMPONENT(ListItem_CastlAdmission, ListItem, FIELDS(_Image_CastleBg, _Text_CastleName), ACTIONS(ClickAdmission))
COMPONENT(ListItem_CastleTop, ListItem,
          FIELDS(_Image_TopIcon, _Image_Hp, _Image_CoolTime, _Image_Regen, _Text_TopName, _Text_TopHP, _Text_CoolTime,
                 _Text_RegenTime),
          ACTIONS(ClickTopWarp))
COMPONENT(ListItem_WorldCastleTeam, ListItem,
          FIELDS(_Text_Server, _Text_TeamName, _Text_State, _Text_MunpaMember, _Text_MercenaryMember, _Text_Hp,
                 _Image_Hp, Text_Own),
          ACTIONS())
COMPONENT(ListItem_WorldCastleBoss, ListItem, FIELDS(_Image_BossHp, _Text_BossName, _Text_Time, _Text_BossHp),
          ACTIONS())

static void ShowLife(const Ref<Text>& label, const Ref<Image>& bar, int hundredths) {
    // Life comes in hundredths of a percent: 7550 is 75.5 percent and fills 0.755 of the bar.
    label->SetText(Life(hundredths));
    FillBossLife(bar, static_cast<float>(hundredths) / 10000);
}

// --- A castle

void ListItem_CastlAdmission::SetListItem(int iCastleIndex) {
    // Null for an unknown castle, which hides the row and makes ClickAdmission do nothing.
    _CastleInfo = TextDataHolder::GetTextData_CastleInfo_New().Find(iCastleIndex);
    Object().SetActive(_CastleInfo != nullptr);
    if (!_CastleInfo) return;
    ShowCastlePicture(_Image_CastleBg, *_CastleInfo);
    _Text_CastleName->SetText(_CastleInfo->Name());
}
void ListItem_CastlAdmission::ClickAdmission() {
    if (_CastleInfo) Game().networkMain->SendCastleBattleMap(_CastleInfo->iCastle_Index, BattleMove::Enter);
}

// --- A tower

void ListItem_CastleTop::SetListItem(int iCastleIndex, int iCastleTopIndex, int iTopHp) {
    _CastleInfo = TextDataHolder::GetTextData_CastleInfo_New().Find(iCastleIndex);
    _CastleWarpInfo = TextDataHolder::GetTextData_CastleWarpInfo().m_dicTextData_CastleWarpInfo.Get(iCastleTopIndex);
    // The castle is needed for the warp request, and the warp's entry for the icon and the name,
    // so both must be found.
    const bool isKnown = _CastleInfo && _CastleWarpInfo;
    Object().SetActive(isKnown);
    if (!isKnown) return;
    DataKey = iCastleTopIndex;
    // Kept because ShowRegenTime writes the life again when no rebuilding time is left; it must be
    // set before that call.
    _iTopHp = iTopHp;
    _Image_TopIcon->SetSprite(
        UIManager::instance->GetSprite(_CastleWarpInfo->strCastleWarp_Icon, AtlasType::BundleIconAtlas));
    _Text_TopName->SetText(_CastleWarpInfo->strCastleWarp_Name);
    ShowLife(_Text_TopHP, _Image_Hp, iTopHp);
    warp.Start(*this, Told()._uCastleWarpDelayTime, [this](int64_t left) { ShowWarpTime(left); });
    // The row may have shown another tower that was being rebuilt. Its countdown is stopped and
    // its cover and text removed before the new tower is looked at.
    regen.Stop();
    ShowRegenTime(0);
    const auto* tower = TextDataHolder::GetTextData_CastleNpcInfo().TowerAt(iCastleTopIndex);
    // Only a tower of the type Keep gets a countdown for its rebuilding; for others the life stays
    // in view.
    if (tower && tower->iCastleNpc_Type == tower->Keep)
        regen.Start(*this, Told()._uCastleTopDestroyTime, [this](int64_t left) { ShowRegenTime(left); });
}
void ListItem_CastleTop::ShowWarpTime(int64_t left) {
    // The cover is measured against the whole wait: 30 seconds left of 120 stand for a quarter.
    const uint32_t whole = Told()._uOriginCastleWarpDelayTime;
    ShowPart(_Image_CoolTime, left > 0);
    FillCover(_Image_CoolTime, static_cast<float>(left), static_cast<float>(whole));
    if (left == 0) return _Text_CoolTime->SetText(Words("UI.SIEGE.WARPUSE.MSG.3"));
    CountDown::Write(_Text_CoolTime, left, TimeLeftText(left, Words("UI.CASTLE_TOP.WARP_TIME")));
}
void ListItem_CastleTop::ShowRegenTime(int64_t left) {
    ShowPart(_Image_Regen, left > 0);
    CountDown::Write(_Text_RegenTime, left, left > 0 ? TimeLeftText(left, Words("UI.CASTLE_TOP.REGEN_TIME")) : "");
    // Life and rebuilding time take turns: while time is left the life is blank, and at 0 it
    // returns.
    _Text_TopHP->SetText(left > 0 ? "" : Life(_iTopHp));
}
void ListItem_CastleTop::ClickTopWarp() {
    // The server's moment is compared again at the press, so the button doesn't depend on what the
    // label last showed.
    if (!_CastleInfo || !_CastleWarpInfo || !CountDown::IsOver(Told()._uCastleWarpDelayTime))
        return ToastWords("UI.CASTLE_QUICK.WARP_COOLTIME");
    Game().networkMain->SendCastleBattleMap(_CastleInfo->iCastle_Index, BattleMove::ToTower,
                                            _CastleWarpInfo->iCastleWarp_Index);
}

// --- A server

void ListItem_WorldCastleTeam::Created() {
    // This text is the same for every army, so it is written once and SetListItem leaves it alone.
    _Text_State->SetText(Words("UI.WORLDCASTLE_TEAM_STATE"));
}
void ListItem_WorldCastleTeam::SetListItem(const WorldTeamData& data, int iTeamNum) {
    _Text_Server->SetText(NameOfServer(iTeamNum));
    // Both numbers count servers from 0. The empty text matters when a row that marked the own
    // server is filled with another.
    Text_Own->SetText(iTeamNum == Told()._iServerNum ? Words("UI.CASTLE.OWN_TOWER") : "");
    _Text_TeamName->SetText(ClanText(data.strTeam_Name));
    TextColours::SetTextColor(enum_TextColor::Yellow, _Text_TeamName);
    _Text_MunpaMember->SetText(Words("UI.CASTLE_INFO.WORLD_MEMBER_0") + " " + FightersText(data.iMunpa_Member));
    _Text_MercenaryMember->SetText(Words("UI.CASTLE_INFO.WORLD_MEMBER_1") + " " + FightersText(data.iMercenary_Member));
    ShowLife(_Text_Hp, _Image_Hp, data.iHp);
}

void ListItem_WorldCastleBoss::SetListItem(const WorldBossData& data) {
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(data.iNPC_Index);
    const auto* role =
        TextDataHolder::GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcIndexKeyInfo.Get(data.iNPC_Index);
    // The name comes from one table and the time until the return from the other, so the row needs
    // both.
    Object().SetActive(npc && role);
    if (!npc || !role) return;
    _Text_BossName->SetText(npc->GetNPCName());
    ShowLife(_Text_BossHp, _Image_BossHp, data.iHp);
    TextColours::SetTextColor(enum_TextColor::Red, _Text_Time);
    // The server's time is in seconds and the table's in milliseconds: 1000 and 300000 give 1000 +
    // 300 = 1300.
    const uint32_t back = data.uiSummon_Time + static_cast<uint32_t>(role->iCastleNpc_RegenTime / 1000);
    // A time of 0 means there is no return to wait for, so 0 is passed on instead of the sum,
    // which would be the bare waiting time.
    returning.Start(*this, data.uiSummon_Time == 0 ? 0 : back, [this](int64_t left) {
        if (left == 0) return _Text_Time->SetText(Words("UI.WORLD_CASTLE.BOSS_SUMMON_END"));
        CountDown::Write(_Text_Time, left, BossBackText(left, BossBack::InSiege));
        // While the beast is away its life is shown as 0, whatever the server's figure written
        // above.
        ShowLife(_Text_BossHp, _Image_BossHp, 0);
    });
}
