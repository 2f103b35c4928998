// What several servers share: hunting grounds that cost a daily allowance, and the forsaken land.
#include "handlers/dungeons/DungeonPackets.h"

#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/EventRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "net/Requests.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/TextData_WorldHuntingInfo.h"
#include "tables/dungeons/TowerTables.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

// --- Hunting grounds

void DungeonPackets::ReceiveWorldHuntingCost(const SP_WORLD_DUNGEON_COST& packet) {
    // The packet names a map, while the game keeps the index of the dungeon there. A map without a
    // row in the table gives 0, which replaces the index of the ground before.
    const auto* dungeon = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfoByMapIndex(packet.i32MapIndex);
    Game()._iWorldHuntIndex = dungeon ? dungeon->iDungeon_Index : 0;
    Game().groundTokensLeft = packet.i3WorldHuntCostPercent;
    News::Tell(Refresh::GroundTokens);
}

// A packet is about one kind of goods. ZodiacStone has a field of its own and returns early, so it
// gets no entry in the two dictionaries and its daily limit isn't kept.
void DungeonPackets::ReceiveWorldHuntingCostInfo(const SP_WORLD_DUNGEON_COST_INFO& packet) {
    const int goods = packet.i32GoodsType;
    if (goods == ToInt(enum_CoinType::ZodiacStone)) {
        Game().zodiac_StoneCost = packet.i32UserWorldCost;
        return News::Tell(Refresh::Coins);
    }
    Game().Dic_WorldHuntGoods.Set(goods, packet.i32UserWorldCost);
    Game().huntTokensToday.Set(goods, packet.i32WorldDailyCostLimit);
    News::Tell(Refresh::Coins);
    // The server sends the tokens of every ground.
    const auto* ground = TextDataHolder::GetTextData_WorldHuntingInfo().GroundHere();
    // So the dictionaries are filled for other grounds too, but the news of today's tokens goes
    // out only for the goods of this one. If the ground here refills with goods 7, a packet for
    // goods 5 tells just Refresh::Coins. Where there is no ground, the pointer is null.
    if (ground && ground->iRefill_Type == goods) News::Tell(Refresh::TokensToday);
}

// --- The forsaken land

void DungeonPackets::ReceiveUnionDungeonTime(const SP_UNION_DUNGEON_TIME& packet) {
    // Without a main screen the times are dropped, since nothing here keeps them for later.
    if (const auto screen = MainScreen())
        screen->SetUnionEnteranceTime(packet.i32Type, packet._ui32UnionStartTimestamp, packet._ui32UnionEndTimestamp);
}

// Reads what the handlers below have stored: the two lists from the ranking, and the player's own
// rank and score from SP_UNION_SCORE. Nothing is sorted here, so the leaders are whoever the
// server has put first.
static void ShowForsakenLandResult() {
    GameMain& game = Game();
    const auto& members = game._ForsakenLand_RankInfoList;
    auto& worlds = game._ForsakenLandServer_RankInfoList;
    // Takes a pointer so that null can stand for "no such world", which is shown as NoneText. Both
    // an empty list and a search without a hit end up here.
    const auto nameOf = [](const stForsakenLandServerRankInfo* world) {
        return world ? GameNames::GetForsakenWorld(world->i32Server) : NoneText;
    };
    // The last two names are the first world of the list and the first one with i32BossKill 1.
    // They can be the same world.
    UIManager::instance->Confirm_ForsakenLandRewardInfo(
        game.iForsakenLandRankInfo_MyRank, game.iForsakenLandRankInfo_MyScore,
        members.Empty() ? NoneText : members[0].strNickName, nameOf(worlds.Empty() ? nullptr : &worlds[0]),
        nameOf(worlds.Find([](const auto& world) { return world.i32BossKill == 1; })));
}

void DungeonPackets::ReceiveForsakenLand_Ranking(const SP_UNION_DUNGEON_RANKING& packet) {
    Log::Info("[ForsakenLand] SP_UNION_DUNGEON_RANKING - Success");
    auto& members = Game()._ForsakenLand_RankInfoList;
    auto& servers = Game()._ForsakenLandServer_RankInfoList;
    // Add appends to the lists, so without clearing them a second ranking would stand behind the
    // first.
    members.Clear();
    servers.Clear();
    // Entries without a name are left out, and the rest move up: if the first has no name, the
    // second becomes members[0], which the result window shows as the leader.
    for (const stUnionDungeonRankInfo& rank : packet.stRankInfo)
        if (const std::string name = rank.strNickName; !name.empty())
            members.Add({rank.i32Rank, rank.i32Score, name, rank.i16Server});
    // Server 0 marks an entry without a world. Kept, it could become worlds[0] in the result.
    for (const stUnionDungeonServerRankInfo& rank : packet.stServerRankInfo)
        if (rank.i32Server != 0) servers.Add({rank.i32Rank, rank.i32Score, rank.i32Server, rank.i32BossKill});
    // One message serves two windows, and the lists have to be filled before either opens.
    if (Game().bForsakenLandResult) // the player has left, see SendForsakenLand_Result
        ShowForsakenLandResult();
    else
        UIManager::instance->Confirm_ForsakenLandRankingInfo(packet.i32Type);
}

void DungeonPackets::ReceiveForsakenLand_Move_Floor(const SP_UNION_DUNGEON_MOVE_FLOOR& packet) {
    // The refusal is explained with the floor that was asked for, which networkMain still holds,
    // not with one from the packet. A wish for floor 2 is shown as 3. The current floor stays as
    // it is.
    if (packet.i32Reuslt == ScoreIsTooLow) {
        const int floor = Game().networkMain->iChangeFloorValue + 1; // players count from 1
        GameScreen::Toast(GameMain::GetTranslationFile(
            "UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.ScoreLimit.NotMoveFloor.Text", "<FLOOR>", FloorInText(floor)));
    } else if (packet.i32Reuslt == 0) {
        Log::Info("[ForsakenLand] SP_UNION_DUNGEON_MOVE_FLOOR - Success");
        // Changed only once the server has agreed, and before the news, so that those who hear it
        // find the new floor.
        Game().iForsakenLand_CurFloor = packet.i32Floor;
        News::Tell(Refresh::ForsakenLand);
    } else {
        Log::Warning("[ForsakenLand] SP_UNION_DUNGEON_MOVE_FLOOR - Failed");
    }
}

void DungeonPackets::ReceiveForsakenLand_UnionScore(const SP_UNION_SCORE& packet) {
    Log::Info("[ForsakenLand] SP_UNION_SCORE");
    // ShowForsakenLandResult passes on whatever stands here when the ranking comes.
    Game().iForsakenLandRankInfo_MyRank = static_cast<int>(packet.i32Rank);
    Game().iForsakenLandRankInfo_MyScore = static_cast<int>(packet.i32Score);
    News::Tell(Refresh::ForsakenLand);
}

// Nothing reads this object; it is there for what its construction does. A new handler of these
// messages has to be named in the list as well.
static const Receives<&DungeonPackets::ReceiveWorldHuntingCost, &DungeonPackets::ReceiveWorldHuntingCostInfo,
                      &DungeonPackets::ReceiveUnionDungeonTime, &DungeonPackets::ReceiveForsakenLand_Ranking,
                      &DungeonPackets::ReceiveForsakenLand_Move_Floor, &DungeonPackets::ReceiveForsakenLand_UnionScore>
    worldHuntingMessages;
