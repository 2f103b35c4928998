// What operators write in the chat becomes orders for the server.
#include "ui/ScreenTest.h"

#include "engine/ui/InputField.h"
#include "game/records/Quests.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "protocol/enums/OperatorOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/UICon_Chat.h"

class GmConsoleTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        chat = Open<UICon_Chat>(enum_UICon::UICon_Chat);
        Sent().Clear();
    }
    void Say(const std::string& text) {
        chat->iPapering_ChatCnt = 0; // otherwise he would have to wait after some lines
        chat->Chatting_InputField->SetText(text);
        chat->SendChat();
    }

    Ref<UICon_Chat> chat;
};

TEST_F(GmConsoleTest, OperatorsGiveOrders) {
    using namespace OperatorOrder;
    // Orders that only the console's tables name.
    constexpr int RaiseStrength = 3, CallGuardian = 14, GiveClanCoins = 25, GiveMileage = 40, BeginSiege = 42,
                  GiveCentre = 54, SetTaxes = 64, SetRespawn = 66, SetDungeonTime = 95, Achieve = 98,
                  CallRaidBoss = 103, SetSiegeDate = 227;
    const struct {
        const char* Line;
        // An order and its three values; -1 stands for a value that isn't set. Some lines send nothing, some send two
        // requests.
        std::vector<int> Sent;
    } cases[] = {{"레벨 0", {RaiseLevel, 1, -1, -1}},
                 {"레벨 20000", {RaiseLevel, 9999, -1, -1}},
                 {"레벨", {}},
                 {"돈 99999999999", {}},
                 {"서버시간", {TellTime, 0, 0, 0}},
                 {"업적", {Achieve, 0, -1, -1}},
                 {"쟁탈리젠시간 글자", {SetRespawn, 60, -1, -1}},
                 {"수련장주인", {GiveCentre, -1, -1, -1}},
                 {"문파엽전 글자", {GiveClanCoins, -1, 0, 0}},
                 {"마일리지 -5", {GiveMileage, -1, 0, -1}},
                 {"힘 7 9", {RaiseStrength, 7, 1, -1}},
                 {"신수 70000", {CallGuardian, 65535, 1, -1}},
                 {"신수 7 글자", {}},
                 {"토벌보스소환 1 2 3", {CallRaidBoss, 2, 3, 1}},
                 {"세율변경 50 3 50", {SetTaxes, 10, 3, 5}},
                 {"던전시간 1", {SetDungeonTime, 0, -1, -1}},
                 {"월드공성세팅 2024/05/01/20/30", {SetSiegeDate, 20240501, 2030, -1}},
                 {"공성", {BeginSiege, 0, 0, 0, -1, -1, -1, -1}},
                 {"다중아이템 5 2", {GiveItem, 5, 1, -1, GiveItem, 5, 1, -1}},
                 {"시간 90분", {GoOnLater, 0, 0, 90}},
                 {"시간 150분", {GoOnLater, 0, 1, 90}},
                 {"시간 50시", {GoOnLater, 1, 26, 0}},
                 {"시간 -150분", {GoOnLater, 0, -1, -90}},
                 {"시간 곧", {}},
                 {"아이템 없는물건", {}},
                 {" 레벨 3", {-1, -1, -1, -1}},
                 {"없는명령", {-1, -1, -1, -1}}};
    for (const auto& one : cases) {
        Sent().Clear();
        Say(std::string("/운영자 ") + one.Line);
        std::vector<int> sent;
        for (const std::string& record : Sent()) {
            ASSERT_EQ(record.size(), sizeof(CP_GM_Msg)) << one.Line;
            const auto& order = reinterpret_cast<const CP_GM_Msg&>(record[0]);
            sent.insert(sent.end(), {order.iType, order.iIndex, order.iCnt, order.iCnt2});
        }
        EXPECT_EQ(sent, one.Sent) << one.Line;
        EXPECT_EQ(chat->Chatting_InputField->GetText(), "");
    }
}

TEST_F(GmConsoleTest, TheStoryGoesOnAtTheNextChapterThatThereIs) {
    constexpr int Chapter = 12;
    Game().mainQuest = std::make_shared<QuestData_Main>();
    _TextData_QuestInfo_New chapter;
    chapter.iQuest_Index = Chapter;
    auto& chapters = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
    chapters.Set(Chapter, &chapter);
    Say("/운영자 메인퀘스트 11");
    const auto order = Sent<CP_GM_Msg>();
    EXPECT_EQ(order.iType, OperatorOrder::GoInStory);
    EXPECT_EQ(std::tuple(int(order.iIndex), int(order.iCnt), int(order.iCnt2)), std::tuple(Chapter - 1, -1, -1));
    EXPECT_EQ(Game().mainQuest->iQuestIndex, Chapter) << "the number lies between two";
    Say("/GM 메인퀘스트 13");
    EXPECT_EQ(Game().mainQuest->iQuestIndex, Chapter) << "there is none beyond it";
    chapters.Remove(Chapter);
}

TEST_F(GmConsoleTest, ANoticeGoesToEverybody) {
    Say("/GM 공지 점검합니다");
    EXPECT_EQ(Sent<CP_Chat_Notice>().Msg, "점검합니다");
}
