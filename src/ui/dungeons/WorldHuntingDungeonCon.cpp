/*
 * Shows one hunting ground with its conditions, price, rewards and times, and lets the player
 * enter it or buy more time. Open stores the dungeon's index, and the other methods look up the
 * row by it each time they need it. UpdateUI redraws all details and can be called repeatedly.
 * ClickGO asks for confirmation, and Enter then sends the request.
 */
#include "ui/dungeons/WorldHuntingDungeonCon.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/OpeningHours.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/TextData_WorldHuntingInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(WorldHuntingDungeonCon, UICon,
          FIELDS(_Image_Bg, _Image_Cost, _Text_DungeonName, _Text_LevelLimit, _Text_PowerLimit, _Text_Explan,
                 _Text_Cost, _Text_Lock, _Text_Dow, _Text_BaseTime, _Text_ChargeTime, _Text_Reward, _Text_Tokens,
                 _LockCon, _TimeCon, _Obj_Charge, _ListItem_Reward),
          ACTIONS(ClickReward, ClickCharge, ClickGO))

using Row = _TextData_SpecialDungeonInfo;

static const Row* FindRow(int dungeon) {
    // Gives null for an index that the table doesn't have, so callers check the result before they
    // use it.
    return TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.Get(dungeon);
}
static bool IsForsakenLand(const Row& row) {
    return row.iDungeon_Type == ToInt(DungeonUITab::ForsakenLand);
}

void WorldHuntingDungeonCon::Open(int iDungeonIndex) {
    // If the table has no hunting grounds at all, the panel closes instead of opening.
    if (!TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(ToInt(DungeonUITab::WorldHunt)))
        return Close();
    UICon::Open();
    // Has to be set before UpdateUI, which finds the ground by this index.
    _iDungeonIndex = iDungeonIndex;
    if (const Row* row = FindRow(iDungeonIndex))
        _Text_Reward->SetText(Words(IsForsakenLand(*row)
                                        ? "UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.RankInfo.Title.Text"
                                        : "UICon_Dungeon.WorldHuntingDungeonCon.Text_Reward"));
    UpdateUI();
    // The panel is drawn before the request for the costs goes out, so it appears without waiting
    // for the server.
    Game().networkMain->SendWorldHuntCostInfo();
}

// --- The details of the hunting ground

static void ShowLimit(const Ref<Text>& label, const char* key, const std::string& text, int limit, bool isMet) {
    // A limit of 0 means that there is none, and its label is hidden. Otherwise a met limit is
    // yellow and an unmet one red: a power of 480 against a limit of 500 gives red.
    ShowPart(label, limit > 0);
    label->SetText(GameMain::GetTranslationFile(
        key, "#", TextColours::RichTextColor(isMet ? enum_TextColor::Yellow : enum_TextColor::Red, text)));
}

void WorldHuntingDungeonCon::UpdateUI() {
    const Row* row = FindRow(_iDungeonIndex);
    if (!row) return;
    UIManager& windows = *UIManager::instance;
    _Image_Bg->SetSprite(windows.GetSprite(row->strDungeon_UIBg, AtlasType::BundleUIAtlas));
    _Text_DungeonName->SetText(row->strDungeon_MapName);
    _Text_Explan->SetText(Words("UI.WORLDHUNTING_DUNGEON_EXPLAN." + std::to_string(row->iDungeon_Index)));
    _Image_Cost->SetSprite(windows.GetSprite_Goods(row->iDungeon_CostType));
    ShowConditions(*row);
    ShowRewards();
    ShowTokens();
    ShowTimes(*row);
}
void WorldHuntingDungeonCon::ShowConditions(const Row& row) {
    // Until the player's data is there his power counts as 0, so a power limit above 0 appears as
    // unmet.
    const int power = Game()._PlayData ? Game()._PlayData->CombatPower() : 0;
    const int level = row.iDungeon_LimitLevel, least = row.iLimit_Power;
    ShowLimit(_Text_LevelLimit, "SYSTEM.BASE.LEVEL_LIMIT", LevelOfPlaceText(level), level, IsGrownForPlace(level));
    ShowLimit(_Text_PowerLimit, "SYSTEM.BASE.POWER_LIMIT", PowerOfPlaceText(least), least, power >= least);
    const enum_CostType currency = row.iDungeon_CostType;
    const int cost = CostNow(row);
    PriceLook::ShowPrice(_Text_Cost, cost, currency, UIManager::instance->CheckCost(currency, cost));
}
void WorldHuntingDungeonCon::ShowTokens() {
    // Cleared first, because the return below would otherwise leave the numbers of the ground
    // shown before.
    _Text_Tokens->SetText("");
    const auto* ground = TextDataHolder::GetTextData_WorldHuntingInfo().LimitedGround(_iDungeonIndex);
    // The line needs both a ground with a daily limit and today's count for its type of coin.
    if (!ground || !Game().huntTokensToday.Contains(ground->iRefill_Type)) return;
    const int coin = ground->iRefill_Type;
    _Text_Tokens->SetText(
        GameMain::GetTranslationFile("UI.WORLD_HUNT.TOKENS", {"<COINTYPE>", "<HELD>", "<TODAY>", "<LIMIT>"},
                                     {GameNames::CoinName(enum_CoinType{coin}),
                                      PriceLook::HeldText(Game().Dic_WorldHuntGoods[coin], enum_CostType::Null),
                                      MoneyText(Game().huntTokensToday[coin], enum_CostType::Null),
                                      MoneyText(ground->iDaily_Limit, enum_CostType::Null)}));
}
void WorldHuntingDungeonCon::ShowRewards() {
    RewardThings things;
    const auto* ground = TextDataHolder::GetTextData_WorldHuntingInfo().GetDungeonData(_iDungeonIndex);
    if (ground)
        for (const int item : ground->List_RewardICon) things.Add(item, 0);
    // For a ground without a row the set is empty, and it is still handed on. The items above are
    // added with 0 because their list holds no amounts.
    ShowRewardItems(_ListItem_Reward, things);
}

// --- Times

void WorldHuntingDungeonCon::ShowTimes(const Row& row) {
    // A basic time of 0 means that the stay isn't limited. Then the whole block of times is
    // hidden, and no extra time is offered even if SellsTime would allow it.
    const bool isLimited = row.iDungeon_BasicTime != 0;
    const bool isCharged = isLimited && SellsTime(row);
    // An empty text means that the ground is open; otherwise the reason is shown on the lock.
    const std::string closed = WhyClosed(row);
    ShowPart(_LockCon, !closed.empty());
    if (!closed.empty()) _Text_Lock->SetText(closed);
    ShowPart(_TimeCon, isLimited);
    ShowPart(_Obj_Charge, isCharged);
    _Text_Dow->SetText(OpeningHours::IsEveryDay(row.listDungeon_dow) ? "" : row.DungeonUseDowAndTime());
    // ClickCharge uses whatever is stored here. Without the reset, a ground that sells no time
    // would keep the item of the one shown before.
    Charge = {};
    if (!isLimited) return;
    // The same label has two uses. It shows the remaining time if more can be bought or the ground
    // is open all day, and otherwise the opening hours. The colour is set again for the hours, as
    // the label is shared with ShowTimeLeft.
    if (isCharged || row.OpenHours().AreAllDay()) {
        ShowTimeLeft(_Text_BaseTime, Game().dic_SD_BasicRemainT_Sec, _iDungeonIndex);
    } else {
        _Text_BaseTime->SetColor(Color::White);
        _Text_BaseTime->SetText(OpeningHours::GetStr_LocalDungeonTime(row.OpenHours()));
    }
    if (!isCharged) return;
    ShowTimeLeft(_Text_ChargeTime, Game().dic_SD_ChargeRemainT_Sec, _iDungeonIndex);
    Charge = {.iChargeItemID = row.iDungeon_Charging_Item};
}

// --- Buttons

void WorldHuntingDungeonCon::ClickReward() {
    const Row* row = FindRow(_iDungeonIndex);
    if (!row) return;
    // The same test chose the title in Open, so the button leads to what the title announces: the
    // ranking for one type of dungeon, the list of drops for the others.
    if (IsForsakenLand(*row))
        Game().networkMain->SendForsakenLand_Ranking(LandRanking::Outside);
    else
        UIManager::instance->Confirm_DropItem(row->iDungeon_DropListID);
}
void WorldHuntingDungeonCon::ClickCharge() {
    // On a world server the player gets a notice, and the purchase isn't started.
    if (Game().IsWorldServer()) return UIManager::instance->WorldBlockedAlarm();
    Charge.Ask();
}
void WorldHuntingDungeonCon::ClickGO() {
    if (!CanEnterDungeon()) return;
    const Row* row = FindRow(_iDungeonIndex);
    // Without a row the question falls back on a general name, so that the pointer isn't used
    // while it is null.
    const std::string name = row ? row->strDungeon_MapName : Words("UI.DUNGEON.MAIN_TAB_4");
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, OnYes([this] { Enter(); })},
        GameMain::GetTranslationFile("UI.WORLD_HUNT.WARP_CONFIRM_CONTET", "<DUNGEON_NAME>", name));
}
void WorldHuntingDungeonCon::Enter() {
    constexpr double Pause = 0.5;
    // Drops a second request within half a second. After an entry at 10.0, a call at 10.3 is
    // ignored and one at 10.5 goes through; an ignored call doesn't lengthen the pause.
    if (nextEntry > Clock::ExactRealTime()) return;
    nextEntry = Clock::ExactRealTime() + Pause;
    Log::Info("[DungeonStart] dungeonIndex={}", _iDungeonIndex);
    Game().networkMain->DungeonStart(_iDungeonIndex, FirstFloor);
}
