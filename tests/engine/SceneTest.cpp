// Objects, their components, and the order of what they do in a frame.
#include "EngineTest.h"

#include "engine/Callback.h"

namespace {
// Components write a word into one shared list whenever a hook or a routine of theirs runs; the
// tests run frames by hand and compare that list with the expected order. Told hands the list over
// and empties it, so each check sees just what has happened since the one before. Where its result
// is dropped, it clears away the words of the preparations. The later tests look at fields,
// references and placement instead.
std::vector<std::string> told;
void Tell(const std::string& what) {
    told.push_back(what);
}

class Probe : public Component {
public:
    std::string Label = "probe";
    Ref<SceneObject> Target;
    Ref<Probe> Friend;
    List<Ref<SceneObject>> Marks;
    int Number = 0;

    void Created() override { Tell("created"); }
    void Enabled() override { Tell("enabled"); }
    void Started() override { Tell("started"); }
    void Step() override { Tell("step"); }
    void Disabled() override { Tell("disabled"); }
    void Destroyed() override { Tell("destroyed"); }

    void Pick(int which) { Number = which; }
    // Both overloads go by the one name "Pick". Called with a value, as by RunAction("Pick", 7),
    // the other one stores 7; called without, as by After, this one stores -1, so Number tells
    // which of them ran.
    void Pick() { Number = -1; }
    void Call(const std::string& text) { Label = text; }

    Routine Short() {
        Tell("short");
        co_return;
    }
    Routine Long(int times) {
        for (int i = 0; i < times; ++i) {
            Tell("long " + std::to_string(i));
            co_await NextFrame();
        }
    }
    Routine Outer() {
        // Short ends at once, yet waiting for it gives up the rest of this pass, so "after short"
        // is told in the next frame.
        co_await Short();
        Tell("after short");
        co_await Long(2);
        Tell("after long");
        Object().SetActive(false); // ends this routine, but the step runs on to its next wait
        Tell("still here");
        co_await NextFrame();
        Tell("never");
    }
    Routine Failing() {
        co_await NextFrame();
        // The test leaves Target unfilled, so this throws within the routine.
        Target->Name();
    }
    Routine HiddenByItsCondition() {
        const std::string words = "the condition still has what it uses";
        // Hiding the object ends the very routine whose condition is being asked. The words are
        // read only after that, so the condition and its copy of them must outlive the end of the
        // routine.
        const auto hides = [this, words] {
            Object().SetActive(false);
            Tell(words);
            return true;
        };
        co_await Until(hides);
        Tell("never");
    }
    Routine Fixed() {
        co_await NextFixedStep();
        // Tells the length of time that counts right behind a fixed step, which differs from that
        // of the frame around it.
        Tell(fmt::format("{:.2f}", Clock::FrameTime()));
    }
};

// Asks its base for no steps but overrides Step all the same, so that a step which came anyway
// would show up in the list.
class Stepless : public Component {
public:
    Stepless() : Component(Steps::None) {}
    void Started() override { Tell("started"); }
    void Step() override { Tell("step"); }
    void FocusChanged(bool focused) override { Tell(focused ? "focus" : "no focus"); }
    void PauseChanged(bool) override { Tell("pause"); }
    void Quitting() override { Tell("quitting"); }
};
} // namespace

COMPONENT(Probe, Component, FIELDS(Label, Target, Friend, Marks, Number), ACTIONS(Pick, Call))
COMPONENT(Stepless, Component, FIELDS(), ACTIONS())

class SceneTest : public EngineTest {
protected:
    // The list is global and outlives each test, so words left by the one before have to go. The
    // base comes first, as it prepares the engine.
    void SetUp() override {
        EngineTest::SetUp();
        told.clear();
    }
    // Exchanging moves the words out and leaves an empty list in one go.
    std::vector<std::string> Told() { return std::exchange(told, {}); }
    using Lines = std::vector<std::string>;
};

TEST_F(SceneTest, HooksRunInTheirOrder) {
    auto object = SceneObject::Create("one");
    auto probe = object->AddComponent<Probe>();
    EXPECT_EQ(Told(), (Lines{"created", "enabled"}));
    // Started waits for the first frame and comes once, right before the first step, while created
    // and enabled are told as soon as the component is added.
    App::RunFrames(2);
    EXPECT_EQ(Told(), (Lines{"started", "step", "step"}));
    // The object is active already, so this tells nothing; only the two real changes below do.
    object->SetActive(true);
    object->SetActive(false);
    object->SetActive(true);
    EXPECT_EQ(Told(), (Lines{"disabled", "enabled"}));
    SceneObject::Destroy(object);
    // Destroying takes effect with the next frame. Until then the reference is filled, and the
    // component even gets one more step before it is disabled and destroyed.
    EXPECT_TRUE(object);
    App::RunFrame(0.1);
    EXPECT_EQ(Told(), (Lines{"step", "disabled", "destroyed"}));
    EXPECT_FALSE(object);
    EXPECT_TRUE(probe == nullptr);
    // The reference compares equal to null by now, and using it throws instead of touching the
    // destroyed component.
    EXPECT_THROW(probe->Pick(), MissingReference);
}

TEST_F(SceneTest, AReferenceToNoneTellsWhyItIsNone) {
    const auto why = [](const Ref<SceneObject>& object) -> std::string {
        try {
            return object->Name();
        } catch (const MissingReference& missing) {
            return missing.what();
        }
    };
    const auto object = SceneObject::Create("one");
    EXPECT_EQ(why(object), "one");
    SceneObject::Destroy(object);
    App::RunFrames(1);
    EXPECT_EQ(why(object), "Use of a reference to none: Ref<SceneObject>, whose object is destroyed");
    // An empty reference and one whose object is gone fail alike but give different reasons.
    EXPECT_EQ(why({}), "Use of a reference to none: Ref<SceneObject>, which was never filled");
}

TEST_F(SceneTest, WhatIsCalledBackBelongsToItsOwner) {
    using Answer = Callback<void(bool confirm, int count, const std::string& text)>;
    const Ref<Probe> probe = SceneObject::Create("one")->AddComponent<Probe>();
    Probe* owner = probe.Get();
    Told();
    const Answer whole{owner, [](bool, int count, const std::string& text) { Tell(text + std::to_string(count)); }};
    // A function may take fewer values than the callback passes: this one takes just the first,
    // and the one above takes all three.
    const Answer first{owner, [](bool confirm) { Tell(confirm ? "yes" : "no"); }};
    const Answer always{owner, WhateverAnswered([] { Tell("always"); })};
    // OnYes runs its function only if the first value is true, so "agreed" and "free" are absent
    // from the second answer. The last callback has no owner, which is why it alone still answers
    // after the owner is destroyed.
    const Answer yes{owner, OnYes([] { Tell("agreed"); })}, free = OnYes([] { Tell("free"); });
    const auto answer = [&](bool confirm) {
        for (const Answer& each : {whole, first, always, yes, free}) each(confirm, 3, "text");
        return Told();
    };
    EXPECT_EQ(answer(true), (Lines{"text3", "yes", "always", "agreed", "free"}));
    EXPECT_EQ(answer(false), (Lines{"text3", "no", "always"}));
    const Callback<void(int count)> member{owner, &Probe::Enabled};
    member(3);
    EXPECT_EQ(Told(), Lines{"enabled"}) << "it needs no count";
    // Destroying the object takes the owner with it in the next frame. The plain pointer must not
    // be followed after that; the callbacks notice by themselves that their owner is gone.
    SceneObject::Destroy(&owner->Object());
    App::RunFrames(1);
    Told();
    EXPECT_EQ(answer(true), (Lines{"free"}));
    const Callback<int(int)> counts{probe.Get(), [](int count) { return count; }};
    // The owner is gone, so the function isn't run, and the caller gets 0 rather than 7.
    EXPECT_EQ(counts(7), 0);
    EXPECT_FALSE(Answer(nullptr));
}

TEST_F(SceneTest, WhoWantsNoStepsMissesNothingElse) {
    const auto object = SceneObject::Create("one"), inner = SceneObject::Create("inner", object);
    // Hidden before the component is added, so not even Started comes until it is shown, and the
    // pause in between goes unheard.
    inner->SetActive(false);
    inner->AddComponent<Stepless>();
    App::RunFrames(2);
    App::SetPaused(true);
    App::SetPaused(false);
    EXPECT_EQ(Told(), Lines{}) << "it is hidden";
    inner->SetActive(true);
    App::RunFrames(2);
    App::SetFocus(false);
    App::SetPaused(true);
    // Hiding and showing it again doesn't start it anew: "started" stands in the list once.
    inner->SetActive(false);
    inner->SetActive(true);
    App::Quit();
    App::RunFrames(2);
    EXPECT_EQ(Told(), (Lines{"started", "no focus", "pause", "quitting"}));
}

TEST_F(SceneTest, ACopyPointsIntoItself) {
    auto root = SceneObject::Create("root"), child = SceneObject::Create("child", root);
    auto outside = SceneObject::Create("outside");
    auto probe = root->AddComponent<Probe>();
    probe->Target = child;
    probe->Friend = probe;
    probe->Marks = {child, outside};
    probe->Label = "seven";
    // References to objects and components within the copied tree lead to their counterparts in
    // the copy, as with the child and the probe itself. Those that lead out of the tree, like the
    // second mark, stay as they are.
    auto copy = SceneObject::Copy(root)->GetComponent<Probe>();
    EXPECT_EQ(copy->Object().Name(), "root(Clone)");
    EXPECT_EQ(copy->Label, "seven");
    EXPECT_TRUE(copy->Target == copy->Object().Child(0));
    EXPECT_TRUE(copy->Friend == copy);
    EXPECT_TRUE(copy->Marks[0] == copy->Target);
    EXPECT_TRUE(copy->Marks[1] == outside);
}

TEST_F(SceneTest, AwaitingCostsAPassAndHidingEndsRoutines) {
    auto probe = SceneObject::Create("one")->AddComponent<Probe>();
    Told();
    RunningRoutine running = probe->Start(probe->Outer());
    EXPECT_EQ(Told(), (Lines{"short"}));
    probe->SetEnabled(false); // only ends its steps, not its routines
    Told();
    App::RunFrame(0.1);
    EXPECT_EQ(Told(), (Lines{"after short", "long 0"}));
    // The first of these frames tells "long 1". In the second, Long ends and Outer goes on at
    // once, up to its next wait.
    App::RunFrames(2);
    EXPECT_EQ(Told(), (Lines{"long 1", "after long", "still here"}));
    EXPECT_FALSE(running.IsRunning());
    App::RunFrames(2);
    EXPECT_EQ(Told(), Lines{});
}

TEST_F(SceneTest, AFailureEndsOnlyItsRoutine) {
    auto probe = SceneObject::Create("one")->AddComponent<Probe>();
    // Both routines belong to the same component. The first throws in the next frame, which is
    // logged as one exception, while the other still has rounds to go after two frames.
    auto failing = probe->Start(probe->Failing());
    auto going = probe->Start(probe->Long(5));
    App::RunFrames(2);
    EXPECT_FALSE(failing.IsRunning());
    EXPECT_TRUE(going.IsRunning());
    ASSERT_EQ(Logged.Count(), 1);
    EXPECT_EQ(Logged[0].Kind, LogKind::Exception);
    EXPECT_TRUE(HasLogged("none"));
}

TEST_F(SceneTest, AConditionMayEndItsRoutine) {
    auto probe = SceneObject::Create("one")->AddComponent<Probe>();
    RunningRoutine hidden = probe->Start(probe->HiddenByItsCondition());
    probe->SetEnabled(false); // only ends its steps, not its routines
    Told();
    App::RunFrames(3);
    EXPECT_EQ(Told(), (Lines{"the condition still has what it uses"}));
    EXPECT_FALSE(hidden.IsRunning());
}

TEST_F(SceneTest, BehindAFixedStepItsLengthCounts) {
    auto probe = SceneObject::Create("one")->AddComponent<Probe>();
    App::RunFrames(2);
    probe->Start(probe->Fixed());
    probe->SetEnabled(false); // only ends its steps, not its routines
    Told();
    // The frame lasts 0.03 seconds, but the routine wakes behind a fixed step and sees the 0.02
    // seconds of that step.
    App::RunFrame(0.03);
    EXPECT_EQ(Told()[0], "0.02");
}

TEST_F(SceneTest, DelayedCallsComeByName) {
    auto probe = SceneObject::Create("one")->AddComponent<Probe>();
    // Delayed calls come even while the object is hidden, unlike steps.
    probe->Object().SetActive(false);
    probe->After("Pick", 0.25f);
    // After two frames 0.2 of the 0.25 seconds have passed, so nothing is called yet; the third
    // frame reaches 0.3.
    App::RunFrames(2, 0.1);
    EXPECT_EQ(probe->Number, 0);
    App::RunFrame(0.1);
    EXPECT_EQ(probe->Number, -1);
    int runs = 0;
    // Here the name belongs to the function passed along, and serves to cancel it. The ten frames
    // last 5 seconds, enough for more than three runs at one per second, so the count stays at 3
    // only because the call cancels itself while it runs.
    probe->Repeat("Count", 0, 1, [&] {
        if (++runs == 3) probe->CancelDelayed("Count");
    });
    App::RunFrames(10, 0.5);
    EXPECT_EQ(runs, 3);
    EXPECT_FALSE(probe->IsDelayed("Count"));
}

TEST_F(SceneTest, ActionsRunByNameAndTakeAValue) {
    auto probe = SceneObject::Create("one")->AddComponent<Probe>();
    EXPECT_TRUE(probe->RunAction("Pick", 7));
    EXPECT_EQ(probe->Number, 7);
    EXPECT_TRUE(probe->RunAction("Call", std::string("text")));
    EXPECT_EQ(probe->Label, "text");
    EXPECT_FALSE(probe->RunAction("Missing"));
}

TEST_F(SceneTest, WorldAndLocalPlacementAgree) {
    auto parent = SceneObject::Create("parent"), child = SceneObject::Create("child");
    parent->SetLocalPosition({10, 0, 5});
    parent->SetLocalRotation(Quaternion::Euler(0, 90, 0));
    parent->SetLocalScale({2, 2, 2});
    child->SetPosition({1, 2, 3});
    // Without a second argument the place in the world is kept and the local one worked out anew.
    // From the parent, {1, 2, 3} is {-9, 2, -2} away; turned back by 90 degrees and halved, that
    // is {1, 1, -4.5}.
    child->SetParent(parent);
    EXPECT_LT(Vector3::Distance(child->Position(), {1, 2, 3}), 1e-4f);
    // Now the local values are kept, so {1, 1, -4.5} becomes the place in the world, far from
    // where the child was.
    child->SetParent(nullptr, Keep::Local);
    EXPECT_GT(Vector3::Distance(child->Position(), {1, 2, 3}), 1);
    EXPECT_LT(Vector3::Distance(parent->Forward(), {1, 0, 0}), 1e-4f);
    EXPECT_NEAR(Quaternion::Euler(30, 200, 0).EulerAngles().Y, 200, 0.01);
}
