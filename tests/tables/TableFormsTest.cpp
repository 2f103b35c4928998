// Whoever runs a server brings tables of a fixed form. They must load whole as they are, and further columns mean
// nothing to the client.
#include "EngineTest.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "tables/TableReader.h"

namespace {
struct Form {
    const char* Table;
    int Columns;
};
// Without tables whose rows have any length.
constexpr Form forms[]{{"AccumulateChargingEventInfo", 16},
                       {"AddEffectInfo", 4},
                       {"AlchemyDraw", 25},
                       {"AllowedErrorList", 1},
                       {"AttackTimingInfo", 12},
                       {"AutoShop", 3},
                       {"AwakeTrans", 9},
                       {"Awakening", 19},
                       {"AwakeningInfo", 7},
                       {"BangpaBuffInfo", 10},
                       {"BangpaBuffRankInfo", 5},
                       {"Bangpa_CoinBuffInfo", 7},
                       {"Bangpa_Raid", 25},
                       {"Bangpa_WeeklyReward", 4},
                       {"BaseScreenMenu", 2},
                       {"BossContents_Info", 17},
                       {"BossRaidInfo", 35},
                       {"BuffInfo", 27},
                       {"CameraAction", 17},
                       {"CashStoreInfo", 55},
                       {"CashStorePopUp", 4},
                       {"CastleDungeonInfo", 8},
                       {"CastleInfo", 14},
                       {"CastleNpcInfo", 8},
                       {"CastleRewardInfo", 17},
                       {"CastleSuccessiveReward", 4},
                       {"ChangeJobInfo", 7},
                       {"ChangeServer", 4},
                       {"CharacterStatInfo", 7},
                       {"ContributionEventInfo", 7},
                       {"CookRecipe", 2},
                       {"DPSDungeonInfo", 10},
                       {"DailyDungeonInfo", 22},
                       {"Define", 2},
                       {"DoonGapJadeInfo", 91},
                       {"DrawEventInfo", 8},
                       {"DropItemGroup", 4},
                       {"DropItemInfo", 5},
                       {"EightStoneInfo", 24},
                       {"EmblemInfo", 6},
                       {"EmblemOptionInfo", 9},
                       {"EmblemSlotInfo", 13},
                       {"EmblemSuccessionInfo", 5},
                       {"EnchantAddInfo", 18},
                       {"ErrorMsg", 3},
                       {"EventInfo", 20},
                       {"ExpInfo", 2},
                       {"ExplanationInfo", 2},
                       {"FiveElement", 5},
                       {"ForsakenLandInfo", 9},
                       {"FortuneCostInfo", 11},
                       {"FortuneInfo", 8},
                       {"FreeDiamondInfo", 3},
                       {"GachaRateInfo", 12},
                       {"Gem", 10},
                       {"GemMainOptionpool", 8},
                       {"GemSet", 10},
                       {"GemSubOptionpool", 8},
                       {"Guide", 6},
                       {"GuideMissionInfo", 22},
                       {"GuideQuest", 6},
                       {"GuildArmory", 17},
                       {"GuildArmoryPoint", 19},
                       {"GyeongMaekEnchantInfo", 11},
                       {"GyeongMaekInfo", 16},
                       {"ItemCreationInfo", 8},
                       {"ItemDogam", 8},
                       {"ItemElementEnchantInfo", 10},
                       {"ItemElementOption", 6},
                       {"ItemEnchantInfo", 14},
                       {"ItemInfo", 54},
                       {"ItemMakeInfo", 31},
                       {"ItemRedraw", 12},
                       {"Itemreforge", 42},
                       {"ItemreforgeRate", 6},
                       {"LevelLimitInfo", 4},
                       {"LoadingImageInfo", 3},
                       {"LocalquestInfo", 19},
                       {"MapaeCollectionInfo", 14},
                       {"MapaeGrowthInfo", 20},
                       {"MapaeInfo", 17},
                       {"MapaeSlotInfo", 26},
                       {"MeditationInfo", 13},
                       {"MeditationLimitInfo", 2},
                       {"MissionInfo", 14},
                       {"MonsterDogamList", 20},
                       {"Monster_Book", 19},
                       {"MunpaAttendanceInfo", 5},
                       {"MunpaBuffInfo", 15},
                       {"MunpaDungeonInfo", 8},
                       {"MunpaLevelInfo", 6},
                       {"MunpaMarkColorInfo", 3},
                       {"MunpaMarkInfo", 6},
                       {"MunpaQuestInfo", 8},
                       {"MunpaRaid", 22},
                       {"NPCFunctionInfo", 9},
                       {"NPCInfo", 107},
                       {"NPCPosInfo", 6},
                       {"NPCShopInfo", 14},
                       {"NPCShopSpine", 6},
                       {"NPCTalkInfo", 14},
                       {"NewSeven", 6},
                       {"NormalAtkEffectInfo", 12},
                       {"PCInfo", 21},
                       {"PackageInfo", 61},
                       {"PartyDungeonInfo", 24},
                       {"PassMissionInfo", 10},
                       {"PassPeriodInfo", 8},
                       {"PassRewardInfo", 10},
                       {"ProhibitedWordsList", 1},
                       {"QuestInfo", 78},
                       {"Quest_Help", 9},
                       {"RankRewardInfo", 34},
                       {"RecordBook", 10},
                       {"RecordOption", 6},
                       {"RecordPiece", 15},
                       {"RelicClimax", 5},
                       {"Relics", 39},
                       {"RelicsList", 9},
                       {"Restoration", 5},
                       {"RingWork", 6},
                       {"RouletteEventInfo", 4},
                       {"SeasonMonsterDogam", 12},
                       {"SelectBoxInfo", 4},
                       {"SetItemInfo", 24},
                       {"ShortcutInfo", 5},
                       {"SinSeongInfo", 91},
                       {"SinSuCollectionInfo", 17},
                       {"SinSuInfo", 41},
                       {"SinSuPayBackInfo", 4},
                       {"SinSuSujibInfo", 13},
                       {"SkillInfo", 39},
                       {"SkillUpgradeInfo", 8},
                       {"SkillproficiencyInfo", 93},
                       {"SoulFireEnchantInfo", 16},
                       {"SoulFireInfo", 14},
                       {"SpecialDungeonInfo", 27},
                       {"SpecialItemCreationInfo", 16},
                       {"SpecialSkillInfo", 14},
                       {"StatWeight", 9},
                       {"StationInfo", 18},
                       {"SuJibInfo", 24},
                       {"SuJibInfo_Item", 7},
                       {"SummonEventInfo", 7},
                       {"TrainigCaveInfo", 14},
                       {"Training", 9},
                       {"TranscendenceItemInfo", 15},
                       {"TransformCollectInfo", 17},
                       {"TransformEngrave", 4},
                       {"TransformInfo", 41},
                       {"WarpInfo", 14},
                       {"WaveDungeonInfo", 10},
                       {"WorldBangpaBossInfo", 9},
                       {"WorldBangpaBuffinfo", 15},
                       {"WorldBangpaGradeInfo", 2},
                       {"WorldBangpaRewardInfo", 5},
                       {"WorldHuntingInfo", 6},
                       {"YutnoriEventInfo", 16},
                       {"ZodiacStoneSlotInfo", 18},
                       {"ZodiacStoneSlotSetInfo", 13},
                       {"ZodiacStoneinfo", 10}};
} // namespace

class TableFormsTest : public EngineTest {
protected:
    // Reads the table of content/ with so many columns, and this text behind them.
    void Read(const Form& form, const std::string& behind) {
        const std::string name = std::string("Harvolen_") + form.Table;
        std::string text;
        for (const std::string& line : SplitLines(Files::Read("content/tables/" + name + ".txt").value())) {
            const List<std::string> cells = Split(line, "\t");
            if (line.empty() || Contains(cells[0], ";")) continue;
            const bool isWhole = cells.Count() >= form.Columns; // some tables begin with shorter rows of another kind
            text +=
                isWhole ? Join(List<std::string>(cells.begin(), cells.begin() + form.Columns), "\t") + behind : line;
            text += '\n';
        }
        ASSERT_NE(text, "");
        EXPECT_TRUE(TableResource::Read(name, text));
        for (const LogEntry& entry : Logged) ADD_FAILURE() << form.Table << ": " << entry.Text;
        Logged.Clear();
    }
};

TEST_F(TableFormsTest, TablesLoadWhole) {
    for (const Form& form : forms) Read(form, "");
}
TEST_F(TableFormsTest, FurtherColumnsMeanNothing) {
    for (const Form& form : forms) Read(form, "\tanything");
}
