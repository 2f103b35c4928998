// Animations: their states, ends and moving parts.
#include "EngineTest.h"

#include "engine/ui/RectTransform.h"
#include "engine/world/Animation.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "engine/world/Renderer.h"
#include "engine/world/Skeleton.h"

namespace {
// Stands in for whatever a clip's events call. Both handlers append to one text with a space after
// each entry, so an expectation checks the order and the number of the calls at once, as in "#0
// #101 ".
class Listener : public Component {
public:
    std::string Told;
    // Null except where a test sets it; then Result restarts the animation from inside the event
    // that is just being fired.
    Ref<Animator> Restarts;
    void Hear(const std::string& text) { Told += text + " "; }
    void Result(int number) {
        Told += fmt::format("#{} ", number);
        if (Restarts) Restarts->PlayFrom("Progress", 0);
    }
};
} // namespace
// The "call" entries of the tables find the handlers by the names listed under ACTIONS, so
// renaming Hear or Result here means changing the JSON texts below as well.
COMPONENT(Listener, Component, FIELDS(Told), ACTIONS(Hear, Result))

class ClipTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        AnimationTable::ReadFolder(); // among others, it has the controller "Character"
        object = SceneObject::Create("one");
        listener = object->AddComponent<Listener>();
    }
    void TearDown() override {
        EngineTest::TearDown();
        // The table is shared by the tests, so clips and controllers that one of them has read
        // must not reach the next.
        AnimationTable::Clear();
    }
    // Hands the text over and empties it, so each expectation sees just what has been told since
    // the call before.
    std::string Told() { return std::exchange(listener->Told, ""); }
    // Builds a controller whose first way has no "from" and so leads to Progress from whatever
    // state is playing. The two events of Progress are listed against the order of their times,
    // and the one at 0.5 still has to be told first. The speed of Success isn't a number but names
    // the parameter "Pace".
    Ref<Animator> MakeEnchanting() {
        EXPECT_TRUE(AnimationTable::Read(R"({"controllers": {"Enchant": {
            "first": "Ready",
            "states": {"Ready": {"loop": true},
                       "Progress": {"length": 1, "events": [{"at": 0.9, "call": "Result", "with": 101},
                                                            {"at": 0.5, "call": "Result", "with": 0}]},
                       "Success": {"length": 0.5, "speed": "Pace"}},
            "ways": [{"when": "Progress", "to": "Progress"},
                     {"from": "Progress", "when": "Grade", "is": 3, "to": "Success"},
                     {"from": "Success", "to": "Ready"}]}}})"));
        // The animator has to sit on the listener's object, for that is where its events are
        // heard.
        auto animator = object->AddComponent<Animator>();
        animator->SetController("Enchant");
        return animator;
    }

    Ref<SceneObject> object;
    Ref<Listener> listener;
};

TEST_F(ClipTest, AFadesGoalIsNextUntilItEnds) {
    auto animator = object->AddComponent<Animator>();
    animator->SetController("Character");
    EXPECT_TRUE(animator->Current().Is("Stand"));
    animator->SetBool("Run", true);
    // The fade is under way after 0.05 s and over after 0.15 s. Until then the old state counts as
    // the current one and the goal as the next.
    Pass(0.05);
    EXPECT_TRUE(animator->Current().Is("Stand"));
    EXPECT_TRUE(animator->Next().Is("Run"));
    Pass(0.1);
    EXPECT_TRUE(animator->Current().Is("Run"));
    EXPECT_FALSE(animator->Next());
    // Run goes on for as long as its parameter stays true, however often its clip comes round.
    Pass(3);
    EXPECT_TRUE(animator->Current().Is("Run"));
    animator->CrossFade("Die", 0.1f);
    EXPECT_TRUE(animator->Current().Is("Run") && animator->IsInOrGoingTo("Die"));
    Pass(5);
    EXPECT_TRUE(animator->Current().Is("Die"));
    // A state that has ended stays at phase 1 and doesn't wrap round to 0.
    EXPECT_EQ(animator->Current().Phase(), 1);
}

TEST_F(ClipTest, AStateCanBeginInItsMiddle) {
    auto animator = object->AddComponent<Animator>();
    animator->SetController("Character");
    // The second argument is a share of the state's length, not seconds, and it holds at once,
    // before any frame has run.
    animator->PlayFrom("Attack1", 0.5f);
    EXPECT_EQ(animator->Current().Phase(), 0.5f);
    Pass(0.5); // the second half of the attack, and the way back to standing
    EXPECT_TRUE(animator->IsInOrGoingTo("Stand"));
}

// So whoever waits for its end goes on.
TEST_F(ClipTest, AnUnknownStateLastsASecond) {
    auto animator = object->AddComponent<Animator>();
    animator->SetController("Character");
    animator->Play("Unheard of");
    EXPECT_EQ(animator->Current().Length(), 1);
}

TEST_F(ClipTest, AStateCanPlayAnotherClip) {
    // Reading adds to the table: the controller that MakeEnchanting reads afterwards leaves "Bow"
    // in place.
    ASSERT_TRUE(AnimationTable::Read(R"({"clips": {
        "Bow": {"length": 3, "picture": "Icon_Bow_1", "events": [{"at": 0.5, "call": "Hear", "with": "bow"}]}}})"));
    const auto picture = object->AddComponent<SpriteRenderer>();
    const Ref<Animator> animator = MakeEnchanting();
    // The state keeps its name, and with it the ways that lead there, but takes its length,
    // picture and events from the clip. This comes before the copying, so the copy has to carry
    // the replacement along.
    animator->ReplaceClip("Progress", "Bow");
    const Ref<Animator> copy = SceneObject::Copy(object)->GetComponent<Animator>();
    // The original is started first and plays on while the copy has its turn, so it is about 0.2 s
    // into the clip when the loop ends.
    for (const Ref<Animator>& each : {animator, copy}) {
        each->SetTrigger("Progress");
        Pass(0.1);
        EXPECT_TRUE(each->Current().Is("Progress"));
        EXPECT_EQ(each->Current().Length(), 3);
    }
    EXPECT_EQ(picture->Sprite, "Icon_Bow_1");
    // Takes the original from about 0.2 s to 0.8 s, past the event at 0.5 s. The copy has a
    // listener of its own, so "bow" is heard here just once.
    Pass(0.6);
    EXPECT_EQ(Told(), "bow ");
    animator->ReplaceClip("Progress", "Run"); // while it plays; this one is a loop
    Pass(9);
    EXPECT_TRUE(animator->Current().Is("Progress") && !animator->Current().HasEnded());
    // Setting a controller, even the same one, drops the replacements: Progress lasts 1 s again
    // instead of the length of "Run".
    animator->SetController("Enchant");
    animator->Play("Progress");
    EXPECT_EQ(animator->Current().Length(), 1);
}

TEST_F(ClipTest, WhoWasHiddenBeginsWithTheFirstState) {
    auto animator = object->AddComponent<Animator>();
    animator->SetController("Character");
    animator->Play("Attack1");
    // No frame runs between hiding and showing, so the return to the first state can't be left to
    // the next update.
    object->SetActive(false);
    object->SetActive(true);
    EXPECT_TRUE(animator->Current().Is("Stand"));
}

TEST_F(ClipTest, TriggersLeadToStatesThatTell) {
    const Ref<Animator> animator = MakeEnchanting();
    std::string ended;
    animator->Ended.Add([&](const std::string& state) { ended += state + " "; });
    animator->SetTrigger("Progress");
    // An event is due as soon as its time is reached: 0.5 s are enough for the one at 0.5.
    Pass(0.5);
    EXPECT_EQ(Told(), "#0 ");
    // The trigger is used up by the way it opens. If it stayed set, the way without a "from" would
    // start Progress over and over.
    EXPECT_EQ(animator->GetFloat("Progress"), 0);
    // This goes 1.5 s beyond the end of Progress. The state stays, since Grade isn't 3 yet, but
    // its end is told a single time.
    Pass(2);
    EXPECT_EQ(Told(), "#101 ");
    EXPECT_EQ(ended, "Progress ");
    animator->SetInteger("Grade", 3); // "Pace" is 0, so the animation of the next state stands still
    Pass(2);
    EXPECT_TRUE(animator->Current().Is("Success"));
    animator->SetFloat("Pace", 2);
    // At speed 2 the 0.5 s of Success take 0.25 s, and the way back to Ready asks for no
    // condition.
    Pass(0.3);
    EXPECT_TRUE(animator->Current().Is("Ready"));
}

// However fast it is, an animation fires its events. When a handler starts it anew, none of the later ones follows.
TEST_F(ClipTest, NoEventOutlivesARestart) {
    const Ref<Animator> animator = MakeEnchanting();
    // At this speed 0.05 s are 50 s of animation, so both events of Progress are due almost at
    // once. The one at 0.5 restarts the state, and the one at 0.9 belongs to a run that is over.
    animator->Speed = 1000;
    listener->Restarts = animator;
    animator->PlayFrom("Progress", 0);
    Pass(0.05);
    EXPECT_EQ(Told(), "#0 ");
}

TEST_F(ClipTest, ClipsEndAfterTheirLength) {
    // The events of "Banner" lie on its very first and very last moment, where one is easily lost
    // or told twice. "Moment" has no length at all and must still tell its event.
    ASSERT_TRUE(AnimationTable::Read(R"({"clips": {
        "Banner": {"length": 2, "events": [{"at": 0, "call": "Hear", "with": "start"},
                                           {"at": 2, "call": "Hear", "with": "end"}]},
        "Moment": {"length": 0, "events": [{"at": 0, "call": "Hear", "with": "now"}]}}})"));
    auto animation = object->AddComponent<Animation>();
    int ends = 0;
    animation->Ended.Add([&] { ++ends; });
    // Without a clip there is nothing to play, and the result says so.
    EXPECT_FALSE(animation->Play());
    animation->Clip = "Banner";
    EXPECT_EQ(animation->Length(), 2);
    animation->Play();
    Pass(1.9);
    EXPECT_TRUE(animation->IsPlaying("Banner"));
    EXPECT_EQ(Told(), "start ");
    // Brings the time to 2.05 s, just past the end, so the last event and the end itself fall into
    // this stretch.
    Pass(0.15);
    EXPECT_FALSE(animation->IsPlaying());
    EXPECT_EQ(Told(), "end ");
    EXPECT_EQ(ends, 1);
    // A name given to Play goes before the Clip that is set, which is still "Banner".
    animation->Play("Moment");
    Pass(0.05);
    EXPECT_EQ(Told(), "now ");
}

TEST_F(ClipTest, ALoopTellsOnceInEachRoundWhereverTheFramesFall) {
    ASSERT_TRUE(AnimationTable::Read(R"({"clips": {
        "Beat": {"length": 0.5, "loop": true, "events": [{"at": 0, "call": "Hear", "with": "b"}]}}})"));
    auto animation = object->AddComponent<Animation>();
    animation->Play("Beat");
    // Rounds begin at 0, 0.5, 1, 1.5 and 2 s, which makes five beats.
    Pass(2.45);
    EXPECT_EQ(Told(), "b b b b b ");
    // 70 frames of 0.007 s are 0.49 s and lead from 2.45 s to 2.94 s. Only the round that begins
    // at 2.5 s lies between, and no frame needs to meet that time exactly.
    App::RunFrames(70, 0.007);
    EXPECT_EQ(Told(), "b ");
    object->SetActive(false);
    EXPECT_FALSE(animation->IsPlaying());
}

// A clip moves a part that lies deeper in the tree along a curve. When it stops, the part returns to its place.
TEST_F(ClipTest, PartsMoveByTheirNames) {
    // A "move" is an offset from the part's own place, and a key without one means that place
    // itself. "Stride" has a "rate", so it moves in steps. "Missing" names a part that the tree
    // doesn't have, which mustn't keep the hills from moving.
    ASSERT_TRUE(AnimationTable::Read(R"({"clips": {
        "Drift": {"length": 4, "loop": true, "smooth": true, "parts": {"Hills": [
            {"at": 0}, {"at": 1, "move": [30, 10]}, {"at": 3, "move": [-30, -10]}, {"at": 4}]}},
        "Rise": {"length": 2, "smooth": true, "parts": {"Hills": [{"at": 0, "move": [0, -100]}, {"at": 2}],
                                                        "Missing": [{"at": 0, "alpha": 0}]}},
        "Stride": {"length": 3, "rate": 2, "parts": {"Hills": [{"at": 0}, {"at": 3, "move": [30, 0]}]}}}})"));
    const Ref<RectTransform> scenery = RectTransform::Create("Scenery"),
                             hills = RectTransform::Create("Hills",
                                                           &RectTransform::Create("Far", &scenery->Object())->Object());
    // Not zero, so that an offset mistaken for a position would show.
    constexpr Vector2 Rest{5, 5};
    hills->SetAnchoredPosition(Rest);
    auto animation = scenery->Object().AddComponent<Animation>();
    // Starts the clip from its beginning and goes to the given time in one stride, without frames.
    // The clip before it is still in force at each call, so its offset mustn't add to the new one.
    const auto moved = [&](const char* clip, float seconds) { // how far the hills are from their place then
        animation->Play(clip);
        animation->Advance(seconds);
        return hills->AnchoredPosition() - Rest;
    };
    EXPECT_EQ(moved("Drift", 1), Vector2(30, 10));
    EXPECT_EQ(moved("Drift", 3), Vector2(-30, -10));
    EXPECT_GT(moved("Drift", 0.5f).X, 16) << "a loop goes through its end without a stop; an even movement makes 15";
    EXPECT_LT(moved("Rise", 0.2f).Y, -95) << "it begins from rest; an even movement makes -90";
    EXPECT_NEAR(moved("Rise", 1).Y, -50, 0.1f);
    // Two steps a second put 1.4 s back to the step at 1 s, a third of the way to 30.
    EXPECT_EQ(moved("Stride", 1.4f).X, 10) << "the next step comes after 1.5 s";
    EXPECT_EQ(moved("Stride", 3.1f).X, 30) << "its end isn't left out";
    animation->Stop();
    EXPECT_EQ(hills->AnchoredPosition(), Rest);
}

TEST_F(ClipTest, SkeletonsTellAndComplete) {
    ASSERT_TRUE(AnimationTable::Read(R"({"skeletons": {"Title": {
        "Loop": {"length": 1, "events": [{"at": 0.5, "call": "LoopAnimation"}]},
        "Black": {"length": 0.25}}}})"));
    auto skeleton = object->AddComponent<Skeleton>();
    skeleton->Art = "Title";
    std::string told;
    skeleton->Told.Add([&](int track, const std::string& text) { told += fmt::format("{}:{} ", track, text); });
    // The handler sets an animation while the skeleton is still busy with the end of another, so a
    // change of tracks in the midst of an update has to be sound.
    int token = skeleton->Completed.Add([&](int, const std::string& name) {
        told += name + " ";
        skeleton->SetAnimation(1, "idle", true); // on another track than the one that has just completed
    });
    EXPECT_EQ(skeleton->SetAnimation(0, "Black", false), 0.25f);
    // Waits behind "Black" and begins when that has run its 0.25 s, so after the next 0.3 s it is
    // 0.05 s old.
    skeleton->AddAnimation(0, "Loop", true);
    Pass(0.3);
    EXPECT_EQ(std::exchange(told, ""), "Black ");
    EXPECT_EQ(skeleton->AnimationName(), "Loop");
    EXPECT_EQ(skeleton->AnimationName(1), "idle");
    // Takes "Loop" from 0.05 s to 1.1 s, past its event at 0.5 and the end of its first round. A
    // round of a loop counts as completed, too.
    Pass(1.05);
    EXPECT_EQ(std::exchange(told, ""), "0:LoopAnimation Loop ");
    skeleton->Completed.Remove(token);
    // At double speed the next second leads from 1.1 s to 3.1 s, past the events at 1.5 and 2.5.
    // The removed handler adds no names any more.
    skeleton->TimeScale = 2;
    Pass(1);
    EXPECT_EQ(told, "0:LoopAnimation 0:LoopAnimation ");
    EXPECT_FALSE(skeleton->HasAnimation("Unknown"));
    // An unknown animation has length 0 and leaves the track without a name instead of keeping
    // "Loop".
    EXPECT_EQ(skeleton->SetAnimation(0, "Unknown", false), 0);
    EXPECT_EQ(skeleton->AnimationName(), "");
}

TEST_F(ClipTest, ASkeletonDoesntWaitForWhatHasEnded) {
    ASSERT_TRUE(AnimationTable::Read(R"({"skeletons": {"Title": {"Rise": {"length": 1}, "Rest": {"length": 1}}}})"));
    auto skeleton = object->AddComponent<Skeleton>();
    skeleton->Art = "Title";
    skeleton->SetAnimation(0, "Rise", false);
    // "Rise" is now 1.25 s past its end. What is added must begin at once and not wait for the
    // next full second, at 3 s.
    skeleton->Advance(2.25f);
    skeleton->AddAnimation(0, "Rest", true);
    skeleton->Advance(0.01f);
    EXPECT_EQ(skeleton->AnimationName(), "Rest");
}

TEST_F(ClipTest, WhoPlaysASkeletonSaysWhetherItsLooksRepeat) {
    ASSERT_TRUE(AnimationTable::Read(R"({"skeletons": {"Kite": {
        "Rise": {"length": 1, "looks": [{"at": 0}, {"at": 1, "move": [0, 40]}]}}}})"));
    const Ref<RectTransform> kite = RectTransform::Create("Kite");
    auto skeleton = kite->Object().AddComponent<Skeleton>();
    skeleton->Art = "Kite";
    // The table doesn't say whether "Rise" repeats; the last argument does. Repeating, 1.25 s are
    // a quarter of the second round, so 10 of 40. Played once, it stays at the full 40.
    skeleton->SetAnimation(0, "Rise", true);
    skeleton->Advance(1.25f);
    EXPECT_EQ(kite->AnchoredPosition(), Vector2(0, 10));
    skeleton->SetAnimation(0, "Rise", false);
    skeleton->Advance(1.25f);
    EXPECT_EQ(kite->AnchoredPosition(), Vector2(0, 40));
}
