// What operators write in the chat becomes orders for the server.
#include "ui/ScreenTest.h"

#include "engine/ui/InputField.h"
#include "game/records/QuestRecords.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "protocol/enums/OperatorOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/UICon_Chat.h"

// Types commands into the chat window and reads the requests that come out of it. A command begins
// with a prefix, /운영자 or /GM, followed by a word that picks the order and then by its values. The
// console turns these into an order number and three further numbers, within limits that differ
// from order to order. SetUp opens the chat and throws away what that sends, so that a test sees
// the requests of its own lines. Some commands also change the game's own state before the server
// has answered.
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
    // The numbers of a request: the order and its three values.
    using Numbers = std::array<int, 4>;
    static constexpr int NotSet = -1;
    // Values that are left out become -1, the same number that a request carries where a command
    // sets nothing.
    static Numbers Order(int type, int first = NotSet, int second = NotSet, int third = NotSet) {
        return {type, first, second, third};
    }

    Ref<UICon_Chat> chat;
};

TEST_F(GmConsoleTest, OperatorsGiveOrders) {
    using namespace OperatorOrder;
    // Orders that only the console's tables name.
    constexpr int RaiseStrength = 3, CallGuardian = 14, GiveClanCoins = 25, GiveMileage = 40, BeginSiege = 42,
                  GiveCentre = 54, SetTaxes = 64, SetRespawn = 66, SetDungeonTime = 95, Achieve = 98,
                  CallRaidBoss = 103, SetSiegeDate = 227;
    // This equals NotSet, so Order(Unknown) is a request of four times -1.
    constexpr int Unknown = -1; // what the server hears of a word that isn't known
    // The last column is compared whole, so it also fixes the number and sequence of requests.
    // Times are split without loss: 150 minutes become 1 hour and 90 minutes, 50 hours become 1
    // day and 26 hours, and -150 minutes become -1 hour and -90 minutes. An empty list means that
    // nothing is sent, which differs from Order(Unknown), where the server gets a request all the
    // same.
    const struct {
        const char *Shows, *Line;
        std::vector<Numbers> Sent; // nothing, or one or two requests
    } cases[] = {
        {"the least level", "레벨 0", {Order(RaiseLevel, 1)}},
        {"the highest level", "레벨 20000", {Order(RaiseLevel, 9999)}},
        {"the number is missing", "레벨", {}},
        {"the number is too long to be read", "돈 99999999999", {}},
        {"it takes no number", "서버시간", {Order(TellTime, 0, 0, 0)}},
        {"0 for a missing number", "업적", {Order(Achieve, 0)}},
        {"a usual number for a word that is none", "쟁탈리젠시간 글자", {Order(SetRespawn, 60)}},
        {"-1 for a missing number", "수련장주인", {Order(GiveCentre, -1)}},
        {"a word that is no number isn't a value", "문파엽전 글자", {Order(GiveClanCoins, NotSet, 0, 0)}},
        {"the least count, which is the second value", "마일리지 -5", {Order(GiveMileage, NotSet, 0)}},
        {"the second number is 1 at most", "힘 7 9", {Order(RaiseStrength, 7, 1)}},
        {"the highest number, and a usual second one", "신수 70000", {Order(CallGuardian, 65535, 1)}},
        {"the second word is no number", "신수 7 글자", {}},
        {"the first number becomes the last value", "토벌보스소환 1 2 3", {Order(CallRaidBoss, 2, 3, 1)}},
        {"more than taxes can be", "세율변경 50 3 50", {Order(SetTaxes, 10, 3, 5)}},
        {"two of three numbers are missing", "던전시간 1", {Order(SetDungeonTime, 0)}},
        {"a date and a time", "월드공성세팅 2024/05/01/20/30", {Order(SetSiegeDate, 20240501, 2030)}},
        {"a second request without values", "공성", {Order(BeginSiege, 0, 0, 0), Order(Unknown)}},
        {"a request for each item", "다중아이템 5 2", {Order(GiveItem, 5, 1), Order(GiveItem, 5, 1)}},
        {"servers know less than two hours as minutes", "시간 90분", {Order(GoOnLater, 0, 0, 90)}},
        {"of more they know all but one hour as hours", "시간 150분", {Order(GoOnLater, 0, 1, 90)}},
        {"the same goes for days", "시간 50시", {Order(GoOnLater, 1, 26, 0)}},
        {"back in time", "시간 -150분", {Order(GoOnLater, 0, -1, -90)}},
        {"no time", "시간 곧", {}},
        {"an item that there isn't", "아이템 없는물건", {}},
        {"two blanks before the word", " 레벨 3", {Order(Unknown)}},
        {"a word that isn't known", "없는명령", {Order(Unknown)}},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(fmt::format("{}: {}", one.Shows, one.Line));
        Sent().Clear();
        Say(std::string("/운영자 ") + one.Line);
        std::vector<Numbers> sent;
        for (const std::string& record : Sent()) {
            // The size is checked before the bytes are read as a request, since a record of
            // another kind would make the cast meaningless.
            ASSERT_EQ(record.size(), sizeof(CP_GM_Msg));
            const auto& request = reinterpret_cast<const CP_GM_Msg&>(record[0]);
            sent.push_back({request.iType, request.iIndex, request.iCnt, request.iCnt2});
        }
        EXPECT_EQ(sent, one.Sent);
        // The field is emptied even if the order was refused, unlike a chat line that can't be
        // sent.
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
    // The server gets the number as typed, 11, while the game goes on at the next chapter in the
    // table, 12. For 13 the table has nothing at or after it, and the chapter stays.
    Say("/운영자 메인퀘스트 11");
    const auto order = Sent<CP_GM_Msg>();
    EXPECT_EQ(order.iType, OperatorOrder::GoInStory);
    EXPECT_EQ(std::tuple(int(order.iIndex), int(order.iCnt), int(order.iCnt2)), std::tuple(Chapter - 1, -1, -1));
    EXPECT_EQ(Game().mainQuest->iQuestIndex, Chapter) << "the number lies between two";
    Say("/GM 메인퀘스트 13");
    EXPECT_EQ(Game().mainQuest->iQuestIndex, Chapter) << "there is none beyond it";
}

TEST_F(GmConsoleTest, WhoMayNotSeeTheServersMapIsLeftWithNoOtherMarks) {
    // The option is switched on with the order, before the answer, so a refusal has to take it
    // back.
    Say("/GM 서버지도");
    EXPECT_TRUE(Game().gameOption->OnAstarDebug);
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_FALSE(Game().gameOption->OnAstarDebug);
}

TEST_F(GmConsoleTest, ANoticeGoesToEverybody) {
    // A notice has a packet of its own, and what follows the word in the line is its message.
    Say("/GM 공지 점검합니다");
    EXPECT_EQ(Sent<CP_Chat_Notice>().Msg, "점검합니다");
}
