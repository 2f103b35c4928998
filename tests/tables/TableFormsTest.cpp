// Whoever runs a server brings tables of a fixed form. They must load whole as they are, and further columns mean
// nothing to the client.
#include "EngineTest.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "tables/TableReader.h"

namespace {
// How many columns the tables have. Those whose rows have any length aren't here.
constexpr std::pair<int, const char*> forms[] = {
    {1, "AllowedErrorList ProhibitedWordsList"},
    {2, "BaseScreenMenu CookRecipe Define ExpInfo ExplanationInfo MeditationLimitInfo WorldBangpaGradeInfo"},
    {3, "AutoShop ErrorMsg FreeDiamondInfo LoadingImageInfo MunpaMarkColorInfo"},
    {4, "AddEffectInfo Bangpa_WeeklyReward CashStorePopUp CastleSuccessiveReward ChangeServer DropItemGroup "
        "DropItemInfo LevelLimitInfo RouletteEventInfo SelectBoxInfo SinSuPayBackInfo TransformEngrave"},
    {5, "BangpaBuffRankInfo EmblemSuccessionInfo FiveElement MunpaAttendanceInfo RelicClimax Restoration "
        "ShortcutInfo WorldBangpaRewardInfo"},
    {6, "EmblemInfo Guide GuideQuest ItemElementOption ItemreforgeRate MunpaLevelInfo MunpaMarkInfo NewSeven "
        "NPCPosInfo NPCShopSpine RecordOption RingWork WorldHuntingInfo"},
    {7, "AwakeningInfo Bangpa_CoinBuffInfo ChangeJobInfo CharacterStatInfo ContributionEventInfo SuJibInfo_Item "
        "SummonEventInfo"},
    {8, "CastleDungeonInfo CastleNpcInfo DrawEventInfo FortuneInfo GemMainOptionpool GemSubOptionpool "
        "ItemCreationInfo ItemDogam LevelPopUp MunpaDungeonInfo MunpaQuestInfo PassPeriodInfo SkillUpgradeInfo"},
    {9, "AwakeTrans EmblemOptionInfo ForsakenLandInfo NPCFunctionInfo Quest_Help RelicsList StatWeight Training "
        "WorldBangpaBossInfo"},
    {10, "BangpaBuffInfo DPSDungeonInfo Gem GemSet ItemElementEnchantInfo PassMissionInfo PassRewardInfo "
         "RecordBook WaveDungeonInfo ZodiacStoneinfo"},
    {11, "FortuneCostInfo GyeongMaekEnchantInfo"},
    {12, "AttackTimingInfo GachaRateInfo ItemRedraw NormalAtkEffectInfo SeasonMonsterDogam"},
    {13, "EmblemSlotInfo MeditationInfo SinSuSujibInfo ZodiacStoneSlotSetInfo"},
    {14, "CastleInfo ItemEnchantInfo MapaeCollectionInfo MissionInfo NPCShopInfo NPCTalkInfo SoulFireInfo "
         "SpecialSkillInfo TrainigCaveInfo WarpInfo"},
    {15, "MunpaBuffInfo RecordPiece TranscendenceItemInfo WorldBangpaBuffinfo"},
    {16, "AccumulateChargingEventInfo GyeongMaekInfo SoulFireEnchantInfo SpecialItemCreationInfo "
         "YutnoriEventInfo"},
    {17, "BossContents_Info CameraAction CastleRewardInfo GuildArmory MapaeInfo SinSuCollectionInfo "
         "TransformCollectInfo"},
    {18, "EnchantAddInfo StationInfo ZodiacStoneSlotInfo"},
    {19, "Awakening GuildArmoryPoint LocalquestInfo Monster_Book"},
    {20, "EventInfo MapaeGrowthInfo MonsterDogamList"},
    {21, "PCInfo"},
    {22, "DailyDungeonInfo GuideMissionInfo MunpaRaid"},
    {24, "EightStoneInfo PartyDungeonInfo SetItemInfo SuJibInfo"},
    {25, "AlchemyDraw Bangpa_Raid"},
    {26, "MapaeSlotInfo"},
    {27, "BuffInfo SpecialDungeonInfo"},
    {31, "ItemMakeInfo"},
    {34, "RankRewardInfo"},
    {35, "BossRaidInfo"},
    {39, "Relics SkillInfo"},
    {41, "SinSuInfo TransformInfo"},
    {42, "Itemreforge"},
    {54, "ItemInfo"},
    {55, "CashStoreInfo"},
    {61, "PackageInfo"},
    {78, "QuestInfo"},
    {91, "DoonGapJadeInfo SinSeongInfo"},
    {93, "SkillproficiencyInfo"},
    {107, "NPCInfo"}};
} // namespace

// Cuts each real table down to the number of columns listed for it, reads it through the same
// entry as the program and takes every log entry as a failure. The two tests differ only in the
// text put behind the rows: nothing shows that the listed columns are enough, one more cell shows
// that it is ignored.
class TableFormsTest : public EngineTest {
protected:
    // Reads all tables of content/ with their own columns, and this text behind them.
    void ReadAll(const std::string& behind) {
        // The names of a group are parted by blanks. Neighbouring literals are joined without
        // anything between them, so each but the last of a group must end with a blank; otherwise
        // two names would run together into a table that doesn't exist.
        for (const auto& [columns, tables] : forms)
            for (const std::string& table : Split(tables, " ")) Read("Harvolen_" + table, columns, behind);
    }

private:
    // A failed assertion in here only leaves this method, so the tables that follow are still
    // read.
    void Read(const std::string& table, int columns, const std::string& behind) {
        std::string text;
        for (const std::string& line : SplitLines(Files::Read("content/tables/" + table + ".txt").value())) {
            const List<std::string> cells = Split(line, "\t");
            // A semicolon anywhere in the first cell makes the row a comment, so "1;" is skipped
            // as well as ";1".
            if (line.empty() || Contains(cells[0], ";")) continue;
            // SeasonMonsterDogam, for example, has 12 columns but may begin with rows of three
            // cells. Such rows go through unchanged.
            const bool isWhole = cells.Count() >= columns; // some tables begin with shorter rows of another kind
            // The added text belongs only to whole rows. With 12 columns, a row of 14 cells loses
            // its last two and then gets the added cell as its 13th.
            text += isWhole ? Join(List<std::string>(cells.begin(), cells.begin() + columns), "\t") + behind : line;
            text += '\n';
        }
        // A table of nothing but comments would otherwise pass without a single row having been
        // tried.
        ASSERT_NE(text, "");
        EXPECT_TRUE(TableResource::Read(table, text));
        // The result alone isn't enough: a row that can't be read is logged and left out while the
        // read still returns true.
        for (const LogEntry& entry : Logged) ADD_FAILURE() << table << ": " << entry.Text;
        // Without this the entries of one table would be reported again under the name of each
        // table after it.
        Logged.Clear();
    }
};

TEST_F(TableFormsTest, TablesLoadWhole) {
    // With nothing added, a reader that needs a column beyond the listed number fails here, even
    // if the file itself has it.
    ReadAll("");
}
TEST_F(TableFormsTest, FurtherColumnsMeanNothing) {
    // The cell is a word, so a reader that took it for a number or for part of a list of numbers
    // would log the row.
    ReadAll("\tanything");
}
