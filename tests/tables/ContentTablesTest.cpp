// The tables and texts that the project ships, read as the client reads them: out of a pack, each by its name.
#include "EngineTest.h"
#include "engine/Assets.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"
#include "tables/TextData_BaseScreenMenu.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/TextData_LoadingImageInfo.h"
#include "tables/TextData_ShortcutInfo.h"
#include "tables/TextData_UIToolTip.h"
#include "tables/combat/TextData_SKillInfo.h"

#include <filesystem>

class ContentTablesTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        missedToken = Localization::Missed.Add([this](std::string_view term) {
            if (Contains(term, ".")) missed.insert(std::string(term)); // cells may hold plain words
        });
        PackWriter writer;
        for (const auto& file : std::filesystem::directory_iterator("content/tables"))
            if (file.path().extension() == ".txt")
                writer.Add(file.path().stem().string(), TextAsset::PackType, *Files::Read(file.path().string()));
        pack = ContentPack::OpenBytes(writer.Bytes());
        for (const auto& table : pack->LoadAll<TextAsset>()) TableResource::Read(table->Name, table->Text());
    }
    void TearDown() override {
        Localization::Missed.Remove(missedToken);
        EngineTest::TearDown();
    }
    std::shared_ptr<ContentPack> pack;
    std::set<std::string> missed; // terms without a text
    int missedToken = 0;
};

TEST_F(ContentTablesTest, AreReadWithoutAComplaint) {
    for (const LogEntry& entry : Logged) ADD_FAILURE() << entry.Text;
}

// The player has chosen another language.
TEST_F(ContentTablesTest, AreReadAgainInAnotherLanguage) {
    const _TextData_ChangeServer* server = TextDataHolder::GetTextData_ChangeServer().m_dicTextData_ChangeServer[1];
    const std::string korean = server->str_ServerName;
    auto readAll = [&](const char* language) {
        Localization::SetLanguage(language);
        for (const auto& table : pack->LoadAll<TextAsset>()) TableResource::Read(table->Name, table->Text());
        return TextDataHolder::GetTextData_ChangeServer().m_dicTextData_ChangeServer[1]->str_ServerName;
    };
    EXPECT_EQ(readAll("Japanese"), "白頭1");
    EXPECT_EQ(readAll("Korean"), korean);
    for (const LogEntry& entry : Logged) ADD_FAILURE() << entry.Text;
}

// A table without rows leaves its windows empty, and nobody notices.
TEST_F(ContentTablesTest, EveryReaderHasRows) {
    for (std::string_view name : TableResource::Names()) {
        int rows = 0;
        if (const auto table = pack->Load<TextAsset>(std::string(name)))
            ReadTable(table->Text(), RowIds::Any, [&](const TableRow&) { ++rows; });
        EXPECT_GT(rows, 0) << name;
    }
}

// Two changes that add the same rows leave them twice, and a list of rewards then shows its things twice.
TEST(ContentRowsTest, NothingIsListedTwice) {
    const std::map<std::string, std::vector<int>> thingsOfLists = {{"Harvolen_DropItemInfo", {0, 2, 3}},
                                                                   {"drops", {0, 1}}}; // the columns that name one
    int rows = 0;
    for (const char* folder : {"content/tables", "server/world"})
        for (const auto& file : std::filesystem::directory_iterator(folder)) {
            if (file.path().extension() != ".txt") continue;
            const auto list = thingsOfLists.find(file.path().stem().string());
            std::set<std::string> seen;
            for (const std::string& line : SplitLines(*Files::Read(file.path().string()))) {
                if (line.empty() || line.starts_with(";")) continue;
                std::string thing = line;
                if (list != thingsOfLists.end()) {
                    const auto cells = Split(line, "\t");
                    thing.clear();
                    for (const int column : list->second) thing += cells[column] + "\t";
                }
                ++rows;
                EXPECT_TRUE(seen.insert(thing).second) << file.path() << ": " << line;
            }
        }
    EXPECT_GT(rows, 10000);
}

namespace {
// What a command of a script speaks of: "order 아이템 NAME", "use NAME", "item NAME", "touch NAME" or "meet NAME".
struct Mention {
    std::string Name; // empty in other commands, and where the script is given it
    bool IsThing = false;
};
Mention MentionIn(const List<std::string>& words) {
    Mention mention;
    if (words[0] == "order" && words.Has(2) && words[1] == "아이템")
        mention = {words[2], true};
    else if (words[0] == "use" || words[0] == "item")
        mention = {words[1], true};
    else if (words[0] == "touch" || words[0] == "meet")
        mention = {words[1], false};
    return Contains(mention.Name, "$") ? Mention() : mention;
}
} // namespace

// Many scripts play seldom: who gives a thing or somebody another name learns here which still use the old one.
TEST(ContentRowsTest, ScriptsCallThingsAndPeopleByTheirNames) {
    const auto namesOf = [](const char* table) {
        std::set<std::string> names;
        for (const std::string& line : SplitLines(*Files::Read(table)))
            if (const auto cells = Split(line, "\t"); cells.Has(1)) names.insert({cells[0], cells[1]});
        return names;
    };
    const std::set<std::string> things = namesOf("content/tables/Harvolen_ItemInfo.txt");
    const std::set<std::string> people = namesOf("content/tables/Harvolen_NPCInfo.txt");
    int named = 0;
    for (const auto& file : std::filesystem::recursive_directory_iterator("scripts/drive")) {
        if (file.path().extension() != ".drive") continue;
        const std::string path = file.path().string();
        List<Driver::Line> lines = Driver::ReadLines(*Files::Read(path), path);
        for (int i = 0; i < lines.Count(); ++i) {
            const List<std::string> words = lines[i].Words;
            // What a script is given may be a part of the names in it.
            if (words[0] == "play" && words.Has(2)) {
                const List<std::string> given(words.begin() + 2, words.end());
                lines.AddRange(Driver::ReadLines(*Files::Read(words[1]), words[1], given));
            }
            const auto& [name, isThing] = MentionIn(words);
            if (name.empty()) continue;
            ++named;
            EXPECT_TRUE((isThing ? things : people).contains(name)) << lines[i].Source << ": " << name;
        }
    }
    EXPECT_GT(named, 500);
}

TEST_F(ContentTablesTest, EveryTextIsThere) {
    for (const std::string& term : missed)
        EXPECT_TRUE(Localization::Find("UI.EVENT." + term)) << term; // some are only the end of one
}

TEST_F(ContentTablesTest, HoldWhatTheFirstHourNeeds) {
    EXPECT_EQ(TextDataHolder::GetTextData_Define().Value("Use_UpdateLocalizeSource"), "1");
    EXPECT_EQ(TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(0), "완료되었습니다.");
    EXPECT_EQ(TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(1000), "Error Message(1000)");
    EXPECT_EQ(TextDataHolder::GetTextData_ShortcutInfo().dicShortcutDefault[7].keyCode, '1');
    EXPECT_GT(TextDataHolder::GetTextData_BaseScreenMenu().m_dicTextData_BaseScreenMenu.Count(), 10);
    EXPECT_EQ(TextDataHolder::GetTextData_UIToolTip().m_dicTextData_UIToolTipInfo_To_uiIndex[1]->iIndex, 0);
    EXPECT_EQ(TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelList[10][0]->iType, 1);
    EXPECT_GT(TextDataHolder::GetTextData_LoadingImageInfo().m_dicTextData_LoadingImageInfo[1].Count(), 0);
    EXPECT_EQ(TextDataHolder::GetTextData_ChangeServer().GetTextdata(12)->str_ServerName, "백두2");
}

TEST_F(ContentTablesTest, EveryClassHasASkillAgainstPlayers) {
    for (int job = 1; job <= 7; ++job) {
        bool has = false;
        for (const auto& [index, levels] : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New) {
            const _TextData_SKillInfo_New& skill = *levels.begin()->Value;
            has |= skill.IsAttackTypeSkill() && skill.iSkill_Job == 1 << (job - 1) &&
                   skill.iSkill_Target == ToInt(SkillTarget::PC_or_NPC);
        }
        EXPECT_TRUE(has) << job;
    }
}

// The choice can't be undone.
TEST_F(ContentTablesTest, BothWaysTellWhatTheirGiftBrings) {
    for (const auto& [way, gift] : {std::pair{0, 1008}, std::pair{1, 1009}}) {
        const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(gift, 1);
        ASSERT_TRUE(skill);
        const std::string effect = ReplaceAll(skill->Get_SkillEffect(), ".00", "");
        const std::string told = Words(fmt::format("UI.JobSelect.Low_3st_ExplainMsg_{}", way));
        EXPECT_TRUE(!effect.empty() && Contains(told, effect)) << told << " / " << effect;
    }
}

// A changed pack makes the client read everything again; rows that somebody holds stay good.
TEST_F(ContentTablesTest, CanBeReadAgain) {
    _TextData_ChangeServer* server = TextDataHolder::GetTextData_ChangeServer().GetTextdata(11);
    for (const auto& table : pack->LoadAll<TextAsset>()) TableResource::Read(table->Name, table->Text());
    EXPECT_TRUE(Logged.Empty());
    EXPECT_EQ(server->str_ServerName, "백두1");
    EXPECT_EQ(TextDataHolder::GetTextData_ChangeServer().m_dicTextData_ChangeServer.Count(), 4);
}

TEST_F(ContentTablesTest, ABrokenTableDoesNotStopTheNext) {
    EXPECT_TRUE(TableResource::Read("Harvolen_Guide", "0\t1\t2\ta\tb\t3\n1\t1\t2\ta\tb\t3\n2\t3\t2\ta\tb\t3"));
    EXPECT_TRUE(HasLogged("1\t1\t2\ta\tb\t3"));
    EXPECT_EQ(TextDataHolder::GetTextData_UIToolTip().m_dicTextData_UIToolTipInfo.Count(), 1);
    EXPECT_FALSE(TableResource::Read("Harvolen_Unknown", "1"));
}

TEST_F(ContentTablesTest, TheFirstStepOfEachWayBringsSomething) {
    for (const int way : {1010, 1011}) {
        const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(way, 1);
        ASSERT_TRUE(skill);
        EXPECT_TRUE(Contains(skill->Get_SkillEffect(), "+1.5")) << skill->Get_SkillEffect();
    }
}
