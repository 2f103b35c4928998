/*
 * Shows the dungeons tied to a castle and lets the clan that holds it open them. The base panel
 * builds the list and fills each card; SetListItem then adds what is special here: a lock for
 * clans that came in another place, or the time and the opening button. _iCastleIndex decides
 * which castle a panel is for and is kept between updates, so a refresh without an argument stays
 * with the same castle.
 */
#include "ui/clans/MunpaDungeonCon.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/CastleTables.h"
#include "tables/clans/ClanRaids.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_MunpaDungeon, DungeonCard, FIELDS(), ACTIONS())
COMPONENT(MunpaDungeonCon, DungeonPanel, FIELDS(), ACTIONS())

void MunpaDungeonCon::GetDataResult(int iCastleIndex) {
    // The castle and the kind of list are set before the base class goes on, so that it works with
    // the new ones.
    _iCastleIndex = iCastleIndex;
    kind = iCastleIndex == HomeCastle ? DungeonUITab::Castle : DungeonUITab::WorldCastle;
    // The base class must be named: a plain GetDataResult() would reach this class's override,
    // which calls this method again without end.
    DungeonPanel::GetDataResult();
}
void MunpaDungeonCon::ShowNews() {
    const auto window = Visible<UICon_Dungeon>(enum_UICon::UICon_Dungeon);
    if (!window) return;
    // Each panel refreshes itself with the castle it already has, so one call serves both lists.
    for (const auto& panel : {window->MunpaDungeonCon, window->WorldMunpaDungeonCon})
        if (IsShown(panel)) panel->GetDataResult();
}
void MunpaDungeonCon::DungeonInfoOpen(int id, int iDifficulty) {
    UIManager::instance->Confirm_DungeonInfo(id, iDifficulty, _iCastleIndex);
}

void MunpaDungeonCon::AskServer() {
    DungeonPanel::AskServer();
    const auto& dungeons = TextDataHolder::GetTextData_CastleDungeonInfo().m_dicTextData_CastleDungeonInfo;
    // The answer contains all dungeons.
    if (!dungeons.Empty()) Game().networkMain->SendCastleDungeonInfo(dungeons.Keys()[0]);
}
void MunpaDungeonCon::ClickOpen(int dungeon) {
    Game().networkMain->SendCastleDungeonStart(dungeon);
}

// The castle's master opens the dungeon for a while, and can do so only a few times a day.
void MunpaDungeonCon::ShowOpening(DungeonCard& card, int dungeon) {
    // With no news about the dungeon, the card stays as the base class filled it.
    const auto known = Game().Dic_CastleDungeonTime.Get(dungeon);
    if (!known || known->iDungeon_Lock != 0) return; // another clan holds the castle
    const int64_t left = CountDown::SecondsUntil(known->uDungeonTime);
    // While the dungeon is open, the line counts down to its closing and the method ends before
    // the lock. With 600 seconds left the card stays unlocked; at 0 it goes on to the opening line
    // and the lock.
    if (left > 0) {
        card.ShowLine(card.UpperLine(), Words("UI.CASTLE_DUNGEON.CLOSING"));
        return CountDown::Write(card.UpperLine().Value, left, TimeLeftText(left, TimeForm::InWordsLeft));
    }
    card.ShowLine(
        card.UpperLine(), Words("UI.CASTLE_DUNGEON.OPENING"),
        GameMain::GetTranslationFile("UI.CASTLE_DUNGEON.COUNT", "<COUNT>", TimesLeftText(known->iDungeon_OpenCount)));
    // The card is locked in both cases, as the dungeon isn't open now. Only the reason differs,
    // and the button to open it appears only if the server's data allows it.
    const bool canOpen = known->iDungeon_ButtonType == CastleDungeonData::Button::CanOpen;
    card.Lock(Words(canOpen ? "UI.CASTLE_DUNGEON.OPEN_FIRST" : "UI.CASTLE_DUNGEON.SHUT"));
    ShowPart(card.Button_Open, canOpen);
}

// Some dungeons are only for the clan that came in one certain place in the last castle battle: each place can have a
// dungeon of its own. wanted: that place; 0: any
static bool IsForOwnClan(int wanted, int castle) {
    // If place 2 is wanted at the home castle, a clan with _iCastleRank 2 passes and one with 3
    // doesn't. Each castle has its own rank, and a castle of another kind sets no condition.
    if (wanted == 0) return true;
    if (castle == HomeCastle) return wanted == Game()._iCastleRank;
    if (castle == CastleOfServers) return wanted == Game()._iWorldCastleRank;
    return true;
}
void MunpaDungeonCon::SetListItem(DungeonCard& card, int dungeon) {
    // The base class fills the card first; the steps after it hide or lock parts of what it has
    // shown.
    DungeonPanel::SetListItem(card, dungeon);
    ShowPart(card._Button_Difficult, false);
    const TextData_CastleRewardInfo& rewards = TextDataHolder::GetTextData_CastleRewardInfo();
    const int wanted = rewards.GetRewardDungeonMinRank(dungeon), castle = rewards.GetRewardDungeonCastleType(dungeon);
    if (IsForOwnClan(wanted, castle)) return ShowOpening(card, dungeon);
    const bool isHome = castle == HomeCastle;
    constexpr int Winner = 1;
    // wanted can't be 0 here, because IsForOwnClan has let that case through. The first place has
    // words of its own; for another, such as 3, the number replaces the "#" in the text.
    if (wanted == Winner)
        return card.Lock(Words(isHome ? "UI.MUNPA_DUNGEON.WINNER_ERROR" : "UI.MUNPA_DUNGEON.WORLD_WINNER_ERROR"));
    card.Lock(GameMain::GetTranslationFile(isHome ? "UI.MUNPA_DUNGEON.RANK_ERROR" : "UI.MUNPA_DUNGEON.WORLD_RANK_ERROR",
                                           "#", PlaceText(wanted, PlaceAs::Number)));
}
