// The tables and texts that the project ships, read as the client reads them: out of a pack, each by its name.
#include "EngineTest.h"
#include "engine/Assets.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Shops.h"
#include "tables/PictureOfRow.h"
#include "tables/ResultCodes.h"
#include "tables/TableReader.h"
#include "tables/TextData_BaseScreenMenu.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/TextData_LoadingImageInfo.h"
#include "tables/TextData_ShortcutInfo.h"
#include "tables/TextData_UIToolTip.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/growth/SinSuTables.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "tables/shops/TextData_GachaRateInfo.h"

#include <filesystem>
#include <set>

// Packs the text files of content/tables into a pack in memory and reads them into the shared
// tables of TextDataHolder before each test. The tests look up rows there and compare them with
// one another, with the translated texts and with fixed values. While the tables are read, a
// listener collects the terms that have no text, and the log collects complaints; some tests do no
// more than look at these two. Other tests change the language or read a table anew, which alters
// the shared tables, so they count on SetUp to read everything again for the next test.
class ContentTablesTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        // The listener must be there before ReadAll, because terms are looked up while the tables
        // are read. It holds a pointer to this test, which is why TearDown has to remove it.
        missedToken = Localization::Missed.Add([this](std::string_view term) {
            // Cells may also hold plain words, which have no dot.
            if (Contains(term, ".")) missed.insert(std::string(term));
        });
        PackWriter writer;
        for (const auto& file : std::filesystem::directory_iterator("content/tables"))
            if (file.path().extension() == ".txt")
                writer.Add(file.path().stem().string(), TextAsset::PackType, *Files::Read(file.path().string()));
        pack = ContentPack::OpenBytes(writer.Bytes());
        ReadAll();
    }
    void TearDown() override {
        // The list of listeners outlives the test, so a listener left behind would later write
        // into a set that no longer exists.
        Localization::Missed.Remove(missedToken);
        EngineTest::TearDown();
    }
    void ReadAll() const {
        // The result is dropped on purpose of no check: a table that no reader knows gives false
        // here and is passed over. Whether the known ones are filled is checked in
        // EveryReaderHasRows.
        for (const auto& table : pack->LoadAll<TextAsset>()) TableResource::Read(table->Name, table->Text());
    }
    std::shared_ptr<ContentPack> pack;
    std::set<std::string> missed; // terms without a text
    int missedToken = 0;
};

TEST_F(ContentTablesTest, AreReadWithoutAComplaint) {
    // The reading was done in SetUp, so its messages are already in the log. Each one becomes a
    // failure of its own, and a single run shows them all.
    for (const LogEntry& entry : Logged) ADD_FAILURE() << entry.Text;
}

// The client reads all tables again when the player chooses another language.
TEST_F(ContentTablesTest, AreReadAgainInAnotherLanguage) {
    const _TextData_ChangeServer* server = TextDataHolder::GetTextData_ChangeServer().m_dicTextData_ChangeServer[1];
    // This is a copy, so that reading again can't change the name that the last check compares
    // with.
    const std::string korean = server->str_ServerName;
    // The language must be set before the tables are read, because a row takes its name in the
    // language of that moment. Rows read earlier don't serve here, so the row is looked up anew.
    const auto nameIn = [&](const char* language) {
        Localization::SetLanguage(language);
        ReadAll();
        return TextDataHolder::GetTextData_ChangeServer().m_dicTextData_ChangeServer[1]->str_ServerName;
    };
    EXPECT_EQ(nameIn("Japanese"), "白頭1");
    EXPECT_EQ(nameIn("Korean"), korean);
    for (const LogEntry& entry : Logged) ADD_FAILURE() << entry.Text;
}

// A table without rows leaves its windows empty, and nobody notices.
TEST_F(ContentTablesTest, EveryReaderHasRows) {
    for (std::string_view name : TableResource::Names()) {
        // The count also stays 0 when the pack has no table of that name, so a missing file fails
        // just like an empty one.
        int rows = 0;
        if (const auto table = pack->Load<TextAsset>(std::string(name)))
            ReadTable(table->Text(), RowIds::Any, [&](const TableRow&) { ++rows; });
        EXPECT_GT(rows, 0) << name;
    }
}

TEST_F(ContentTablesTest, EveryTextIsThere) {
    // A term that was missed while reading is in order if it exists with this beginning. Only when
    // that is missing too does the player see no proper text.
    for (const std::string& term : missed)
        EXPECT_TRUE(Localization::Find("UI.EVENT." + term)) << term; // some terms lack their beginning, "UI.EVENT."
}

TEST_F(ContentTablesTest, ATabletIsCalledTheSameEverywhere) {
    constexpr int Pony = 11, Grown = 2, DrawOfPony = 169;
    // The name of the tablet itself is the measure for the other three tables: that of its growth,
    // that of collections and that of the draws.
    const std::string& name = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each[Pony]->strMapae_Name;
    EXPECT_EQ(name, "조랑말 마패");
    // Growth has two keys, first the tablet and then its step, so this is the name at step 2 of
    // tablet 11.
    EXPECT_EQ(TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeGrowupInfo[Pony][Grown]->strMapaeName,
              name);
    EXPECT_EQ(TextDataHolder::GetTextData_MapaeCollectionInfo()
                  .m_dicTextData_MapaeCollectionInfo[Pony]
                  ->strMapaeCollection_Name,
              name);
    EXPECT_EQ(TextDataHolder::GetTextData_GachaRateInfo().m_dicTextData_GachaRateInfo[DrawOfPony]->strGacha_Name, name);
}

// A new picture for a thing is written in its own row alone.
TEST_F(ContentTablesTest, RowsAboutAThingShowItsPicture) {
    // The first number of each pair is a row that shows a picture, the second the thing or person
    // it takes the picture from. Shop row 201 leads to item 2001, and talk row 12 to person 3005.
    constexpr int PotionsInShop = 201, Potion = 2001, GuardExplains = 12, Guard = 3005;
    EXPECT_EQ(TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop[PotionsInShop]->Sprite(),
              TextDataHolder::GetTextData_ItemInfo().Find(Potion)->strItem_Sprite);
    EXPECT_EQ(TextDataHolder::GetTextData_NPCTalkInfo().Find(GuardExplains)->Picture(),
              TextDataHolder::GetTextData_NPCInfo().Find(Guard)->strIdle_Image);
    // When a row names a picture, that one wins over the picture of the item.
    EXPECT_EQ(PictureOfItem("Icon_Gems", Potion), "Icon_Gems") << "a picture of its own";
}

// The window of season passes shows the value of their condition, the cash shop their price.
TEST_F(ContentTablesTest, APassCostsTheSameInBothWindows) {
    int passes = 0;
    for (const auto& [index, goods] : TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop) {
        if (GachaType{goods->iCashShop_GoodsType} != GachaType::PASS) continue;
        // The count makes sure that the loop has compared something. Without it the test would
        // pass if no goods were passes any more.
        ++passes;
        EXPECT_EQ(goods->iCashShop_LimitCondition_Value, goods->GetStorePrice()) << index;
    }
    EXPECT_GT(passes, 0);
}

TEST_F(ContentTablesTest, HoldWhatTheFirstHourNeeds) {
    constexpr int FirstSlot = 7, FirstPicture = 1, FirstNoticeAt = 10, SecondServer = 12, NoSuchResult = 1000;
    const TextData_ErrorMsg& messages = TextDataHolder::GetTextData_ErrorMsg();
    EXPECT_EQ(TextDataHolder::GetTextData_Define().Value("Use_UpdateLocalizeSource"), "1");
    EXPECT_EQ(messages.GetErrorMsg(SUCCESS), "완료되었습니다.");
    // A code without a message still gives a text, with the number in brackets, so that a player
    // can report it.
    EXPECT_EQ(messages.GetErrorMsg(NoSuchResult), "Error Message(1000)");
    EXPECT_EQ(TextDataHolder::GetTextData_ShortcutInfo().dicShortcutDefault[FirstSlot].keyCode, '1');
    EXPECT_GT(TextDataHolder::GetTextData_BaseScreenMenu().m_dicTextData_BaseScreenMenu.Count(), 10);
    // The key is the index of the window's element and not that of the row: element 1 belongs to
    // row 0.
    EXPECT_EQ(TextDataHolder::GetTextData_UIToolTip().m_dicTextData_UIToolTipInfo_To_uiIndex[1]->iIndex, 0);
    EXPECT_EQ(TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelList[FirstNoticeAt][0]->iType, 1);
    EXPECT_GT(TextDataHolder::GetTextData_LoadingImageInfo().m_dicTextData_LoadingImageInfo[FirstPicture].Count(), 0);
    EXPECT_EQ(TextDataHolder::GetTextData_ChangeServer().GetTextdata(SecondServer)->str_ServerName, "백두2");
}

TEST_F(ContentTablesTest, EveryClassHasASkillAgainstPlayers) {
    // Classes count from 1, but a skill names its class by a bit: class 1 is 1, class 3 is 4 and
    // class 7 is 64.
    for (int job = 1; job <= 7; ++job) {
        bool has = false;
        for (const auto& [index, levels] : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New) {
            // The first entry stands for all levels of a skill, so each skill needs at least one
            // level.
            const _TextData_SKillInfo_New& skill = *levels.begin()->Value;
            // The bits are compared as a whole. A skill that several classes share has more than
            // one bit and doesn't count for any of them.
            has |= skill.IsAttackTypeSkill() && skill.iSkill_Job == 1 << (job - 1) &&
                   skill.iSkill_Target == ToInt(SkillTarget::PC_or_NPC);
        }
        EXPECT_TRUE(has) << job;
    }
}

// At the end of the story the player chooses the way of heaven or of the ghosts. He can't take that back, so the window
// tells him what each way gives.
TEST_F(ContentTablesTest, BothWaysTellWhatTheirGiftBrings) {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    for (const auto way : {enum_Specific_Skill::_3Low_Chunshin, enum_Specific_Skill::_3Low_Ghishin}) {
        // The way leads to the number of a skill, and that number to the skill's data. Either step
        // may find nothing and give null, so the ASSERT has to come before the text is asked for.
        const int* gift = skills.m_dicTextData_Specific_SKillInfo_New.Find(way);
        ASSERT_TRUE(gift && skills.GetBasicSkillData(*gift));
        EXPECT_NE(skills.GetBasicSkillData(*gift)->Get_SkillEffect(), "");
    }
}

TEST_F(ContentTablesTest, TheFirstLevelOfSkillsThatAddToDamageBringsSomething) {
    constexpr int WayOfDuels = 1010, WayOfCrowds = 1011;
    for (const int way : {WayOfDuels, WayOfCrowds}) {
        const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(way, 1);
        ASSERT_TRUE(skill);
        // The bonus isn't a whole number. The text must keep its fraction, or the first level
        // would promise something else than 1.5.
        EXPECT_TRUE(Contains(skill->Get_SkillEffect(), "+1.5")) << skill->Get_SkillEffect();
    }
}

// The older window of divine beasts takes this number from the text.
TEST_F(ContentTablesTest, StonesTellHowMuchNatureTheyGive) {
    // The explanations are filled in when the tables are read, so each language needs its own
    // reading. Korean comes last and is also the language that the other tests expect.
    for (const char* language : {"Japanese", "Korean"}) {
        Localization::SetLanguage(language);
        ReadAll();
        int stones = 0;
        for (const auto& [index, roll] : TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo) {
            // A roll has the same index as the stone it belongs to, which links the two tables.
            const auto* stone = TextDataHolder::GetTextData_ItemInfo().Find(index);
            if (!stone) continue; // one row isn't for a stone
            ++stones;
            // The highest value of the first option must stand in the text in this very form: a
            // maximum of 30 needs "+30)". The bracket behind it keeps 3 from being found in
            // "+30)".
            EXPECT_TRUE(Contains(stone->strItem_Explain, fmt::format("+{})", roll->EnchantOptionList[0].iMax)))
                << stone->strItem_Explain;
        }
        EXPECT_GT(stones, 0);
    }
}

// When a pack has changed, the client reads everything again. Rows that are in use must stay valid.
TEST_F(ContentTablesTest, RowsInUseOutliveReadingAgain) {
    constexpr int FirstServer = 11;
    // The pointer is taken before the second reading and used after it. That is what windows do
    // that keep a row while the tables change.
    _TextData_ChangeServer* server = TextDataHolder::GetTextData_ChangeServer().GetTextdata(FirstServer);
    ReadAll();
    EXPECT_TRUE(Logged.Empty());
    EXPECT_EQ(server->str_ServerName, "백두1");
    // Reading again must not add to the rows that are there: there are still four servers.
    EXPECT_EQ(TextDataHolder::GetTextData_ChangeServer().m_dicTextData_ChangeServer.Count(), 4);
}

TEST_F(ContentTablesTest, ATableEndsAtItsFirstBrokenRow) {
    // The second row repeats the 1 in the second cell of the first, which breaks it. Reading still
    // counts as a success, but the third row is lost although nothing is wrong with it.
    EXPECT_TRUE(TableResource::Read("Harvolen_Guide", "0\t1\t2\ta\tb\t3\n1\t1\t2\ta\tb\t3\n2\t3\t2\ta\tb\t3"));
    EXPECT_TRUE(HasLogged("1\t1\t2\ta\tb\t3"));
    // The one row left is the first of the text above. The rows that SetUp had read into this
    // table don't remain.
    EXPECT_EQ(TextDataHolder::GetTextData_UIToolTip().m_dicTextData_UIToolTipInfo.Count(), 1);
    EXPECT_FALSE(TableResource::Read("Harvolen_Unknown", "1")) << "nobody reads it";
}

// The server goes by the time of the buff, while the client also cuts it to that of the item.
TEST_F(ContentTablesTest, FoodsLastAsLongAsTheirBuffs) {
    const auto& buffs = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo;
    const std::set<ItemDetailType> kinds{ItemDetailType::Food, ItemDetailType::Food_Make, ItemDetailType::STATGAINER,
                                         ItemDetailType::STATGAINER_Make};
    int foods = 0;
    for (const auto& [index, item] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New) {
        const _TextData_BuffInfo* buff = buffs.Get(item->iSpecialIndex);
        // A thing counts if its special index leads to a buff and its kind is one of the four. Get
        // gives null for an index without a buff, so this must be checked before the buff's time
        // is read.
        if (!buff || !kinds.contains(static_cast<ItemDetailType>(item->iItem_DetailType))) continue;
        ++foods;
        EXPECT_EQ(static_cast<float>(item->iItem_DurationTime), buff->iBuff_Time) << item->strItem_Name;
    }
    EXPECT_GT(foods, 10);
}

// The news of effects on the own character, and the window that lists them, go by the number alone.
TEST_F(ContentTablesTest, NoStateHasTheNumberOfABuff) {
    const auto& buffs = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo;
    // States and buffs come from two tables but share one range of numbers. If one number stood in
    // both, whoever has just the number couldn't tell which of them is meant.
    for (const int state : TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.Keys())
        EXPECT_FALSE(buffs.Contains(state)) << state;
}
