/*
 * Fills two kinds of rows: castles with owner and income, and those who fight for a castle. A
 * castle row finds its table entry by the index in the saved data and remembers that index for its
 * clicks. A fighter row shows either a clan or a server's army through the same labels, so each
 * way of filling it also clears or hides what the other may have left. For an army, the current
 * step at the capital decides which figures appear.
 */
#include "ui/castles/CastleRows.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleOwner.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"

using namespace CastleViews;

COMPONENT(ListItem_CastleInfo, ListItem,
          FIELDS(_Text_CastleName, _Text_CastleCount, _Text_MunpaInfo, _Text_MunpaName, _Text_DayTitle, _Text_Day,
                 _Text_OccupyTitle, _Text_OccupyDia, _Text_OccupyCoin, _Text_OccupyValueTitle, _Text_OccupyValueDia,
                 _Text_OccupyValueCoin, _Image_CastleImage, _Image_MunpaMarkOut, _Image_MunpaMarkIn, _Image_OccuopCoin,
                 _SuccessiveBtn),
          ACTIONS(ClickCastleInfo, ClickSuccessiveReward))
COMPONENT(ListItem_CastleRanking, ListItem,
          FIELDS(_Text_Ranking, _Text_MunpaName, _Text_MunpaMaster, _Text_Proclamation, _Text_DataT, _Text_Data,
                 _Icon_Alliance, OwnGround),
          ACTIONS())

// --- A castle

void ListItem_CastleInfo::Created() {
    // These titles are the same for all castles, so they are set once here and SetListItem leaves
    // them alone.
    _Text_MunpaInfo->SetText(GameMain::GetAutoTranslate("ListItem_CastleInfo.Awake.38.32"));
    _Text_DayTitle->SetText(GameMain::GetAutoTranslate("ListItem_CastleInfo.Awake.39.31"));
    _Text_OccupyTitle->SetText(GameMain::GetAutoTranslate("ListItem_CastleInfo.Awake.40.34"));
    _Text_OccupyValueTitle->SetText(GameMain::GetAutoTranslate("ListItem_CastleInfo.Awake.41.39"));
}

void ListItem_CastleInfo::SetListItem(const ::CastleInfoData& castle) {
    const stCastleSaveInfo& saved = castle.stSaveData;
    const auto* row = TextDataHolder::GetTextData_CastleInfo_New().Find(saved._i32CastleIndex);
    // A castle that the table doesn't know hides its row. The return below then leaves the old
    // texts and index in place, unseen; a later call with a known castle shows the row again.
    Object().SetActive(row != nullptr);
    if (!row) return;
    const bool isOfServers = row->iCastle_Type == CastleOfServers;
    _iCastleIndex = row->iCastle_Index;
    _Text_CastleName->SetText(row->Name());
    ShowCastlePicture(_Image_CastleImage, *row);
    _Text_OccupyDia->SetText(TaxText(castle.i32CastleDiaTariff));
    _Text_OccupyCoin->SetText(TaxText(castle.i32CastleYepjeonTariff));
    _Text_OccupyValueDia->SetText(MoneyText(castle.i64CastleDiaBalance, enum_CostType::Gold));
    _Text_OccupyValueCoin->SetText(MoneyText(castle.i64CastleYepjeonBalance, enum_CostType::Coin));
    // The translated sentence carries the mark <COUNT>, so each language can put the number where
    // it belongs.
    _Text_CastleCount->SetText(
        ReplaceAll(Words("UI.CASTLE_INFO.RELAY_COUNT"), "<COUNT>", std::to_string(saved._i32RelayCount)));
    _Text_Day->SetText(DateTimeText(castle.ui32BattleStartTimeStmap));
    // The inner picture is passed as the symbol and the outer one as the background; swapping them
    // would still compile, since both have the same type.
    ShowCastleOwner(saved, _Text_MunpaName, _Image_MunpaMarkIn, _Image_MunpaMarkOut);
    // The castle for which servers fight is taxed only in diamonds.
    ShowPart(_Image_OccuopCoin, !isOfServers);
    ShowPart(_Text_OccupyCoin, !isOfServers);
    ShowPart(_SuccessiveBtn, isOfServers);
}
void ListItem_CastleInfo::ClickCastleInfo() {
    // Uses the index kept by the last successful SetListItem.
    Game().networkMain->SendCastleDeclareList(_iCastleIndex, DeclareList::Follow);
}
void ListItem_CastleInfo::ClickSuccessiveReward() {
    // The button is hidden for other castles, yet the click checks again, because the window
    // opened here is always given CastleOfServers and not the row's own index.
    if (_iCastleIndex == CastleOfServers)
        UIManager::instance->UIOpen(enum_UICon::UICon_Confirm_Successive_Reward, CastleOfServers);
}

// --- Who fights for one

void ListItem_CastleRanking::SetListItem(int iRank, const std::string& strMunpaName, const std::string& strMunpaMaster,
                                         int64_t i64Proclamation) {
    // A clan's place is also the key of its row; rank 0 is possible, so keys of clans that don't
    // attack can be equal.
    DataKey = iRank;
    // The row may have been filled for the player's own clan before, so the mark goes off; a
    // caller who wants it has to call MarkOwn afterwards.
    MarkOwn(false);
    PlayerLists::ShowPlace(_Text_Ranking, iRank);
    // Anything below 1 counts as no payment: 0 shows NoneText, 1 is already shown as an amount of
    // coins.
    _Text_Proclamation->SetText(i64Proclamation < 1 ? NoneText : MoneyText(i64Proclamation, enum_CostType::Coin));
    ShowPart(_Icon_Alliance, false);
    // Clans have no title and figure pairs, so those of an army shown here before must go.
    ClearData();
    ShowClan(strMunpaName, strMunpaMaster);
}

void ListItem_CastleRanking::SetListItem(int iArr, const std::string& strServerName,
                                         const stWorldCastleArmySettingInfo& army, bool bAlliance) {
    using enum WORLD_CASTLE_TIME_STATE;
    DataKey = iArr;
    _Text_Ranking->SetText(strServerName);
    // Starts empty and stays so while army figures are shown; only the last branch below puts
    // NoneText here.
    _Text_Proclamation->SetText("");
    ShowPart(_Icon_Alliance, bAlliance);
    ClearData();
    MarkOwn(bAlliance);
    // Builds the title keys by number: with WORLD_MEMBER_ the first label gets WORLD_MEMBER_0 and
    // the second WORLD_MEMBER_1. Every title label is filled, but only two figures exist, and Has
    // skips those for which the row has no label.
    const auto show = [this](const std::string& titles, const std::string& first, const std::string& second) {
        for (int i = 0; i < _Text_DataT.Count(); ++i) _Text_DataT[i]->SetText(Words(titles + std::to_string(i)));
        if (_Text_Data.Has(0)) _Text_Data[0]->SetText(first);
        if (_Text_Data.Has(1)) _Text_Data[1]->SetText(second);
    };
    const WORLD_CASTLE_TIME_STATE step = StepAtCapital();
    if (step == WORLD_CTS_ARMY_SETTING_START || step == WORLD_CTS_ARMY_JOIN_START)
        show("UI.CASTLE_INFO.WORLD_MERCENARY_SETTING_", TaxText(int{army._i32DistributionTax}),
             CombatPowerText(army._i32CombatPower));
    else if (step >= WORLD_CTS_ARMY_JOIN_END && step <= WORLD_BATTLE_END)
        show("UI.CASTLE_INFO.WORLD_MEMBER_", FightersText(army._i32MunpaCnt), FightersText(army._i32ArmyCnt));
    else
        _Text_Proclamation->SetText(NoneText);
    ShowClan(army._wCharMunpaName, army._wCharName);
}

void ListItem_CastleRanking::MarkOwn(bool isOwn) {
    PlayerLists::MarkOwn(OwnGround, {.IsPlayer = isOwn});
}
// Brings the row to a neutral look without hiding it: NoneText for rank, payment and clan, and
// empty titles and figures.
void ListItem_CastleRanking::ResetItem() {
    MarkOwn(false);
    ClearData();
    _Text_Ranking->SetText(NoneText);
    _Text_Proclamation->SetText(NoneText);
    ShowClan("", "");
    ShowPart(_Icon_Alliance, false);
}
void ListItem_CastleRanking::ShowClan(const std::string& name, const std::string& master) {
    _Text_MunpaName->SetText(ClanText(name, NoneText));
    // An empty clan name means there is no clan, so a master's name passed along with it is
    // ignored and the label is hidden.
    _Text_MunpaMaster->SetText(name.empty() ? NoneText : MasterText(master));
    ShowPart(_Text_MunpaMaster, !name.empty());
}
void ListItem_CastleRanking::ClearData() {
    // The braces copy the two lists, but the entries are references, so the labels themselves are
    // cleared.
    for (const auto& labels : {_Text_DataT, _Text_Data})
        for (const auto& label : labels) label->SetText("");
}
