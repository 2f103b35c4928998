// Messages for the result codes of the server.
#include "GameTest.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Alarm.h"

// Feeds a few rows of messages to the table and checks what UseMsg does with them: which text
// appears, in which colour, and what happens when the way of telling is unknown. SetUp builds the
// toast by hand, with one Alarm whose Text is the label the test reads, under the Rows that the
// alarm manager uses as its RectTransform. UseMsg gets no window or label from the test, so
// UIManager::instance must be set before it is called.
class ErrorMsgTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        ShowToasts();
        Ref<SceneObject> row = SceneObject::Create("Row");
        label = row->AddComponent<Text>();
        const auto message = row->AddComponent<Alarm>();
        message->Text = label;
        message->Ground = SceneObject::Create("Ground")->AddComponent<Image>();
        Ref<SceneObject> rows = SceneObject::Create("Rows");
        row->SetParent(rows);
        auto toasts = SceneObject::Create("Toasts")->AddComponent<SimpleAlarmManager>();
        toasts->RectTransform = rows;
        UIManager::instance = SceneObject::Create("Windows")->AddComponent<UIManager>();
        UIManager::instance->SimpleAlarmManager_ = toasts;
    }
    TextData_ErrorMsg messages;
    Ref<Text> label;
};

TEST_F(ErrorMsgTest, ToastsSayWhetherItWentWell) {
    using enum _TextData_ErrorMsg::Way;
    constexpr int Refusal = ENUM_ALL_ERROR_SUJIB_REGIST_ITEM_COUNT, ToldInNoKnownWay = 386;
    const auto row = [](int result, int way) { return fmt::format("{}\tx\t{}\n", result, way); };
    // Five rows give three messages: the second row of Refusal repeats a code that is there
    // already, and 387 lacks its third column.
    messages.ReadTextData(row(SUCCESS, GoodNews) + row(Refusal, Toast) + row(ToldInNoKnownWay, 3) +
                          row(Refusal, Dialog) + "387\tx"); // the last two rows are left out
    EXPECT_EQ(messages.m_dicTextData_ErrorMsg.Count(), 3);

    messages.UseMsg(SUCCESS);
    EXPECT_EQ(label->GetText(), "완료되었습니다.");
    EXPECT_GT(label->GetColor().G, 0.9f);
    Pass(1.1); // the messages are shown one after the other
    // A result code with two names has one message.
    messages.UseMsg(ENUM_ALL_ERROR_TRANSFORM_ITEM_ERROR);
    // Some time has to pass before the label is read, as the second toast waits for the first.
    Pass(0.1);
    EXPECT_EQ(label->GetText(), messages.GetErrorMsg(Refusal));
    EXPECT_GT(label->GetColor().R, 0.9f);

    std::string before = label->GetText();
    // Way 3 still counts as handled, so UseMsg returns true; the trace it leaves is the log entry,
    // and the label keeps its text.
    EXPECT_TRUE(messages.UseMsg(ToldInNoKnownWay));
    EXPECT_TRUE(HasLogged("Error Type - 3, Index - 386"));
    EXPECT_EQ(label->GetText(), before);
}
