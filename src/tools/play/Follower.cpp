// Plays like somebody who only follows what the screen offers: he answers questions, takes rewards, presses what the
// tutorial points at, and wears items that are marked as better. If there is nothing of this, he presses the quest or
// the button for automatic hunting. An Onlooker reports problems. Commands for driver scripts:
//
//     follow 7200             plays for so many seconds
//     follow 1200 109         plays until the main quest 109 is reached; fails if that takes more than 1200 seconds
//     away 7200               nobody plays for so many seconds, but the Onlooker watches
#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/Driver_Sight.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "tools/DriverWords.h"
#include "tools/play/Offers.h"
#include "tools/play/Onlooker.h"
#include "tools/play/Surroundings.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int UsualPlay = 60; // seconds, if the script gives none
constexpr double Hesitation = 1.5, BetweenQuests = 12, PatienceWithHunt = 120, PatienceWithStory = 2400;

bool IsOnHisWay() {
    const Ref<PC> own = OwnCharacter();
    return own && own->IsMoving() && !AutoPlay::IsOn();
}

class Follower {
public:
    explicit Follower(double seconds) : end(Clock::ExactRealTime() + seconds) {}

    // False when the time is over.
    bool Step() {
        const FramePart part(FramePart::OnlyScripts);
        const double now = Clock::ExactRealTime();
        if (swipe) {
            SwipeOn();
            return true;
        }
        if (now >= end) return false;
        if (now >= next) Act(now);
        return true;
    }

private:
    // Does one thing: the first one in this order for which there is a reason.
    void Act(double now) {
        next = now + Hesitation;
        WatchStory(now);
        if (TakeOffer(now) || TryOn(now) || IsOnHisWay()) return;
        const bool isFighting = Surroundings::IsWhereStoryIsFought() && AutoPlay::IsOn();
        if (now <= lastDeed + (isFighting ? PatienceWithHunt : BetweenQuests)) return;
        GoOn();
        lastDeed = now;
    }
    static void Press(Vector2 point, const std::string& name) {
        Onlooker::Get().Note("press " + name);
        Input::Tap(point);
    }
    void WatchStory(double now) {
        if (std::string step = Surroundings::StepOfStory(); step != story) {
            story = std::move(step);
            storySince = now;
        } else if (now > storySince + PatienceWithStory && !Surroundings::IsStoryOver()) {
            Onlooker::Get().Find("The story stands still: " + Surroundings::PlaceInStory());
            storySince = now;
        }
    }
    // Presses a button that the screen offers. False if it offers none.
    bool TakeOffer(double now) {
        if (const std::optional<Pointer::Target> offered = Offers::First(answered)) {
            Press(offered->Point, NameForReaders(*offered->Object));
            answered = offered->Object;
            if (!Offers::AnswersBoss(*offered->Object)) lastDeed = now; // after an answer to a boss the fight goes on
        } else if (const std::optional<Vector2> card = Driver::Locate("ListItem_AbilityCard")) {
            Press(*card, "a card");
        } else if (const std::optional<Vector2> marked = Offers::Marked()) {
            Press(*marked, "what the tutorial points at");
        } else if (const std::optional<Vector2> hand = Driver::Locate("Image_Hand")) {
            Onlooker::Get().Note("swipe where the tutorial's hand does");
            Input::Press(*hand);
            swipe = {*hand};
        } else {
            return false;
        }
        return true;
    }
    // Where that element is; empty if it is covered or out of view. A press would then hit the field and make the
    // character walk there.
    static std::optional<Vector2> Seen(const std::string& word) {
        const std::optional<Vector2> point = Driver::Locate(word);
        return point && Driver::WhyMissed(*point, FindElement(word)).empty() ? point : std::nullopt;
    }
    // Closes a window that offers nothing, or presses what continues the story. The quest leads him to a single foe;
    // once the fight has begun, the list of quests is hidden and automatic hunting goes on.
    static void GoOn() {
        if (const std::string front = Surroundings::NameOfFrontWindow(); front != Surroundings::NoWindow) {
            Onlooker::Get().Note("leave " + front); // whatever else the window offers
            return Input::Key(Input::KeyNamed("Escape"));
        }
        if (const std::optional<Vector2> sought = Surroundings::FindWhoIsSought())
            return Press(*sought, "whom the quest seeks");
        const std::optional<Vector2> hunt = Seen("Toggle_Auto"), quest = Seen("ListItem_QuestTapCon");
        const bool leadsToFoe = quest && Surroundings::MustBeginFight();
        if (hunt && Surroundings::IsWhereStoryIsFought() && !AutoPlay::IsOn() && !leadsToFoe)
            return Press(*hunt, "the hunt");
        if (quest) return Press(*quest, "the quest");
        if (const std::optional<Vector2> other = Seen("수락 가능")) Press(*other, "another quest");
    }
    // If the bag is marked, he opens it, presses the marked item, and closes the bag, one thing with each call. False
    // if there is nothing to do.
    bool TryOn(double now) { return PressBetter(now) || LeaveBag(); }
    // If an item can't be worn after all, he leaves the bag alone for a while.
    bool PressBetter(double now) {
        constexpr int Enough = 12;
        constexpr double Rest = 300;
        const std::optional<Vector2> better = now > nextFitting ? Surroundings::FindBetterToWear() : std::nullopt;
        if (!better) return false;
        if (fittings == Enough) {
            nextFitting = now + Rest;
            return false;
        }
        ++fittings;
        Press(*better, "what is better to wear");
        return true;
    }
    bool LeaveBag() {
        if (fittings == 0) return false;
        if (Surroundings::NameOfFrontWindow() == Surroundings::NoWindow) {
            fittings = 0;
            return false;
        }
        Input::Key(Input::KeyNamed("Escape"));
        return true;
    }
    // Scrolls down as a finger does it, over several frames.
    void SwipeOn() {
        constexpr int Frames = 8;
        constexpr float Length = 40;
        if (++swipe->Frame <= Frames)
            return Input::Move(swipe->From - Vector2{0, Length * static_cast<float>(swipe->Frame) / Frames});
        Input::Release(swipe->From - Vector2{0, Length});
        swipe.reset();
    }
    double end, next = 0, lastDeed = 0, storySince = Clock::ExactRealTime();
    std::string story;
    Ref<SceneObject> answered;
    struct Swipe {
        Vector2 From; // where the finger went down
        int Frame = 0;
    };
    std::optional<Swipe> swipe; // the movement that is being made
    int fittings = 0;           // how often PressBetter has pressed something since he left the field
    double nextFitting = 0;
};

const bool canFollow = [] {
    Driver::AddCommand("follow", [](const List<std::string>& words) -> std::optional<std::string> {
        static std::optional<Follower> follower;
        if (!follower) follower.emplace(DriverWords::NumberAt(words, 0, UsualPlay));
        const int goal = DriverWords::NumberAt(words, 1);
        const bool isThere = goal != 0 && Game().mainQuest && Game().mainQuest->iQuestIndex >= goal;
        if (!isThere && follower->Step() && !App::IsQuitting()) return std::nullopt;
        follower.reset();
        fmt::print("Followed what was offered, up to {}\n", Surroundings::PlaceInStory());
        return goal == 0 || isThere ? "" : "the story hasn't come so far";
    });
    Driver::AddCommand("away", [](const List<std::string>& words) -> std::optional<std::string> {
        static double end = 0;
        Onlooker::Get();
        if (end == 0) end = Clock::ExactRealTime() + DriverWords::NumberAt(words, 0, UsualPlay);
        if (Clock::ExactRealTime() < end && !App::IsQuitting()) return std::nullopt;
        end = 0;
        fmt::print("Was away, up to {}\n", Surroundings::PlaceInStory());
        return "";
    });
    return true;
}();
} // namespace
