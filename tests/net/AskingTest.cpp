// Whatever becomes of a request, the player can go on.
#include "engine/TextTools.h"
#include "net/ConnectedTest.h"
#include "protocol/AllRecords.h"
#include "protocol/Messages.h"
#include "protocol/PacketInfo.h"

// An owner for requests and locks that does nothing itself and takes no part in the frames.
class Window : public Component {
public:
    Window() : Component(Steps::None) {}
};

class AskingTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        window = SceneObject::Create("Window")->AddComponent<Window>();
        // Notes the state at the moment of the notice. A lock that changes without a notice thus
        // shows up as a difference between isTold and Requests::IsLocked().
        watching = Requests::Changed.Add([this] { isTold = Requests::IsLocked(); });
    }
    void TearDown() override {
        // The handler refers to this test, so it must be gone before the test is.
        Requests::Changed.Remove(watching);
        ConnectedTest::TearDown();
    }
    // Sends a request in the window's name, and notes how it ends.
    void Ask(uint16_t request) {
        // Forgets earlier ends, so that ExpectEnd() judges this request alone. The packet carries
        // just its id, which is enough to be waited for.
        ends.Clear();
        SIOCPPacket packet;
        packet.m_Header.wID[0] = request;
        // Sending brings no lock of its own here, so the lock that the tests see comes from
        // asking.
        Requests::Ask(
            *window, [&] { Requests::Send(packet, sizeof packet, UILock::None); },
            [this](RequestEnd how) { ends.Add(how); });
    }
    bool IsCovered() const { return isTold; } // as Requests::Changed has told last
    // Comparing the whole list also catches a request that ends twice. The input must be free, and
    // the listeners must have been told so.
    void ExpectEnd(RequestEnd how) {
        EXPECT_EQ(ends, List<RequestEnd>{how});
        EXPECT_FALSE(Requests::IsLocked() || IsCovered());
    }

    Ref<Window> window;
    List<RequestEnd> ends;
    int watching = 0;
    bool isTold = false;
};

TEST_F(AskingTest, EveryRequestEndsOnceAndFreesTheInput) {
    Log::SetConsole(false);
    for (const MessageInfo& asked : AllMessages()) {
        if (asked.Answers.empty()) continue;
        SCOPED_TRACE(asked.Name);
        for (uint16_t answer : asked.Answers) EXPECT_GT(PacketInfo().GetSize(answer), 0) << answer;

        Ask(asked.Id);
        EXPECT_TRUE(ends.Empty() && Requests::IsLocked() && IsCovered());
        SP_ERROR_MSG refusal;
        refusal._i32ErrorNum = 1;
        Arrives(refusal);
        ExpectEnd(RequestEnd::Refused);

        Ask(asked.Id);
        Requests::EndAll(RequestEnd::Lost);
        ExpectEnd(RequestEnd::Lost);

        Ask(asked.Id);
        // An owner that is merely hidden counts as gone, which is noticed in the next frame.
        window->Object().SetActive(false);
        App::RunFrame(0.1);
        ExpectEnd(RequestEnd::OwnerGone);
        window->Object().SetActive(true);

        Ask(asked.Id);
        App::RunFrames(9, 1);
        EXPECT_TRUE(Requests::IsLocked()) << "it is for ten seconds";
        // Nine seconds and two more pass the limit of ten.
        App::RunFrames(2, 1);
        ExpectEnd(RequestEnd::TimedOut); // the player goes on, and the answer may still come
        EXPECT_TRUE(Requests::IsAwaited(asked.Id));
        App::RunFrames(20, 1);
        // Still one entry: the end of the waiting for a late answer, somewhere before 31 seconds,
        // isn't reported as a second end.
        ExpectEnd(RequestEnd::TimedOut);
        EXPECT_FALSE(Requests::IsAwaited(asked.Id));

        // A request that can't be sent must end as well, or it would keep the input locked.
        network->IsLost = true;
        Ask(asked.Id);
        ExpectEnd(RequestEnd::NotSent);
        network->IsLost = false;
    }
    Log::SetConsole(true);
}

TEST_F(AskingTest, AMessageThatCantBeHandledEndsOnlyItsOwnRequest) {
    Requests::Send(CP_SKILL_SET(), UILock::RegistQuickSlot);
    Ask(CP_Mail_List::ProtocolId);
    const InputLock ofWindow(UILock::ZodiacEnchant, *window);
    const SP_Mail_List answer;
    // The bytes of the answer tell which requests it belongs to, and those end as refused.
    Requests::Failed(Requests::AnsweredBy({reinterpret_cast<const uint8_t*>(&answer), sizeof answer}));
    EXPECT_EQ(ends, List<RequestEnd>{RequestEnd::Refused});
    // The window's own lock goes too, although ofWindow still exists. The one for the quick slot
    // belongs to another request and stays.
    EXPECT_EQ(Locks(), std::set{UILock::RegistQuickSlot});
}

TEST_F(AskingTest, AnAnswerEndsTheOldestRequestThatWaitsForIt) {
    List<int> ended;
    for (int i : {1, 2, 3})
        Requests::Ask(
            *window, [&] { net->GetMail(static_cast<uint32_t>(i), 0); }, [&ended, i](RequestEnd) { ended.Add(i); });
    SP_Mail answer;
    Arrives(answer);
    // One answer ends one request, although three wait for the same kind.
    EXPECT_EQ(ended, (List<int>{1}));
    Arrives(SP_Quest_Process()); // a message that nobody has asked for
    EXPECT_EQ(ended, (List<int>{1}));
    EXPECT_TRUE(Requests::IsLocked(UILock::GetMail));
    Arrives(answer);
    Arrives(answer);
    EXPECT_EQ(ended, (List<int>{1, 2, 3}));
    EXPECT_FALSE(Requests::IsLocked());

    // A window that is destroyed hears nothing more of its request, and the next request needn't wait for that answer.
    Requests::Ask(
        *window, [&] { net->GetMail(4, 0); }, [&ended](RequestEnd) { ended.Add(4); });
    SceneObject::Destroy(Ref<SceneObject>(&window->Object()));
    App::RunFrames(2);
    // Still the three from before: calling back for the fourth would reach into a window that no
    // longer exists.
    EXPECT_EQ(ended.Count(), 3);
    EXPECT_FALSE(Requests::IsLocked());
}

TEST_F(AskingTest, ALateAnswerBelongsToWhatWasAskedFirst) {
    List<int> ended;
    const auto ask = [&](int i) {
        Requests::AskPatiently(
            *window, [&] { net->GetMail(1, 0); }, [&ended, i](RequestEnd) { ended.Add(i); });
    };
    ask(1);
    // Twelve seconds would end a request made with Ask(), but a patient one goes on waiting and
    // reports nothing yet.
    App::RunFrames(12, 1);
    ask(2);
    SP_Mail answer;
    Arrives(answer);
    EXPECT_EQ(ended, (List<int>{1}));
    Arrives(answer);
    EXPECT_EQ(ended, (List<int>{1, 2}));
    // Nobody waits for the answer to a request whose window was closed, so that answer counts for the next request.
    ask(3);
    window->Object().SetActive(false);
    App::RunFrame(0.1);
    window->Object().SetActive(true);
    EXPECT_TRUE(Requests::IsAwaited(PROTOCOL::CM_MAIL));
    ask(4);
    Arrives(answer);
    // Closing the window ended the third request, and the next answer went to the fourth. One more
    // answer is still owed, and it must end nothing.
    EXPECT_EQ(ended, (List<int>{1, 2, 3, 4}));
    Arrives(answer);
    EXPECT_FALSE(Requests::IsAwaited(PROTOCOL::CM_MAIL));
}

TEST_F(AskingTest, ARequestWithoutAnAnswerDoesntTakeThatOfTheNextOne) {
    Ask(PROTOCOL::CM_SINSUSCRAP);
    App::RunFrames(11, 1);
    ExpectEnd(RequestEnd::TimedOut);
    Ask(PROTOCOL::CM_SINSUSCRAP);
    SP_SINSUSCRAP answer;
    answer._i32RewardPetExp = 5;
    Arrives(answer);
    // The first request has already timed out, so this answer goes to the second, which is still
    // open.
    ExpectEnd(RequestEnd::Answered);
    Arrives(answer); // the answer to the first request, which was only late
    // The late answer is handled like the first one, though no request is left to end.
    EXPECT_EQ(std::ranges::count_if(Logged, [](const LogEntry& one) { return Contains(one.Text, "SM_SINSUSCRAP"); }),
              2);
    EXPECT_FALSE(Requests::IsAwaited(PROTOCOL::CM_SINSUSCRAP));
}

TEST_F(AskingTest, AnAnswerThatCantBeHandledShutsNobodyOut) {
    Ask(PROTOCOL::CM_MAIL_LIST);
    SIOCPPacket cut; // a message that ends before its list
    cut.m_Header.wID[0] = PROTOCOL::SM_MAIL_LIST;
    Arrives(cut);
    ExpectEnd(RequestEnd::Refused);
}

TEST_F(AskingTest, NobodyWaitsForTheLastMap) {
    Ask(PROTOCOL::CM_MAIL_LIST);
    // Changing the map gives up what is still open, so no lock is carried into the new one.
    Game().networkMain->SendMapLoadReady();
    ExpectEnd(RequestEnd::Lost);
}

TEST_F(AskingTest, LocksOfWindowsEndWithThem) {
    // Held by the object and not by a request, so no answer can end it.
    InputLock show(UILock::Roulette, *window);
    EXPECT_TRUE(IsCovered());
    App::RunFrames(30, 1); // a lock that a window holds has no time limit
    EXPECT_TRUE(Requests::IsLocked(UILock::Roulette));
    window->Object().SetActive(false);
    App::RunFrame(0.1);
    EXPECT_FALSE(IsCovered());
    window->Object().SetActive(true);
    show = InputLock(UILock::Roulette, *window);
    show = InputLock(UILock::Gem, *window);
    // Assigning a new lock gives the old one back. Had it stayed, Roulette would be locked with
    // nobody left to release it.
    EXPECT_EQ(Locks(), std::set{UILock::Gem});
    show.Release();
    EXPECT_FALSE(IsCovered());
}
