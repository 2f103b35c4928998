// Plays the story: he answers questions, takes rewards, presses what the tutorial points at, wears what is stronger,
// drinks what he has, and steps off ground that is about to be struck. Otherwise he does what the quest asks for: the
// quick move or a dungeon's window leads him there, then he talks, fights or uses what is needed. After three deaths,
// or without the coins for the way, he first hunts. An Onlooker reports problems. Commands for driver scripts:
//
//     follow 7200             plays for so many seconds
//     follow 1200 109         plays until the main quest 109 is reached; fails if that takes more than 1200 seconds
//     away 7200               nobody plays for so many seconds, but the Onlooker watches
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "protocol/enums/Items.h"
#include "tools/DriverWords.h"
#include "tools/play/Bag.h"
#include "tools/play/DungeonTrips.h"
#include "tools/play/Finger.h"
#include "tools/play/Offers.h"
#include "tools/play/Onlooker.h"
#include "tools/play/Steps.h"
#include "tools/play/StoryStep.h"
#include "tools/play/Surroundings.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int UsualPlay = 60; // seconds, if the script gives none
constexpr double Hesitation = 1.5, BetweenQuests = 12, PatienceWithStory = 2400;

void SetHunt(bool on) {
    if (AutoPlay::IsOn() != on) Finger::PressSeen("Toggle_Auto", on ? "the hunt" : "the hunt, which ends");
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
        if (Surroundings::IsInField() && aside.StaysOff(now)) return true;
        if (now >= next) Act(now);
        return true;
    }

    // Whether no window is open any more, so that the script can go on.
    bool HasLeftWindows() {
        const double now = Clock::ExactRealTime();
        if (now < next) return false;
        next = now + Hesitation;
        return !Finger::LeaveWindow();
    }

private:
    // Does one thing: the first one in this order for which there is a reason.
    void Act(double now) {
        next = now + Hesitation;
        WatchStory(now);
        const Ref<PC> own = OwnCharacter();
        step = StoryStep::Next();
        const bool isTooDear = own && !step.IsMap() && step.Price > Game().money;
        if (now < trainsUntil || isTooDear) step = {.What = StoryStep::Kind::HuntForLevel, .Quest = step.Quest};
        const bool trains = step.What == StoryStep::Kind::HuntForLevel;
        goal = trains && own ? DungeonTrips::GroundFor(own->level) : step.Map;
        if (TakeOffer() || !own || own->deadOrAlive == DeadOrAlive::DEAD || !Surroundings::IsInField()) return;
        if (ChoosePotions(now) || WearStronger(now) || SpendPoints(now) || (own->IsMoving() && !AutoPlay::IsOn()) ||
            now < waits)
            return;
        GoOn(now);
    }
    void WatchStory(double now) {
        const Ref<PC> own = OwnCharacter();
        const bool isDead = own && own->deadOrAlive == DeadOrAlive::DEAD;
        if (isDead && !wasDead && ++deaths == DeathsBorne) {
            deaths = 0;
            trainsUntil = now + Training;
        }
        wasDead = isDead;
        if (std::string place = Surroundings::StepOfStory(); place != story) {
            story = std::move(place);
            storySince = now;
            presses = 0;
        } else if (now > storySince + PatienceWithStory && !Surroundings::IsStoryOver()) {
            Onlooker::Get().Find("The story stands still: " + Surroundings::PlaceInStory());
            storySince = now;
        }
    }
    // Presses a button that the screen offers. False if it offers none.
    bool TakeOffer() {
        if (const std::optional<Pointer::Target> offered = Offers::First(answered, goal)) {
            Finger::Press(offered->Point, NameForReaders(*offered->Object));
            answered = offered->Object;
        } else if (const std::optional<Vector2> card = Driver::Locate("listItem_AbilityCards")) {
            Finger::Press(*card, "a card");
        } else if (const std::optional<Vector2> marked = Offers::Marked()) {
            Finger::Press(*marked, "what the tutorial points at");
        } else if (const std::optional<Vector2> hand = Driver::Locate("Image_Hand")) {
            Onlooker::Get().Note("swipe where the tutorial's hand does");
            Input::Press(*hand);
            swipe = {*hand};
        } else {
            return false;
        }
        return true;
    }

    static bool IsFighting() { return Game().playerControl->AttackButtonStatus(); }

    // --- The bag: one press with each call, false if there is nothing to do
    // If a thing can't be worn after all, he leaves the bag alone for a while.
    bool WearStronger(double now) {
        constexpr int Enough = 15;
        constexpr double Rest = 300, BetweenLooks = 20;
        if (now < nextFitting || IsFighting()) return false;
        const std::shared_ptr<ItemLiveData_New> thing = Bag::Stronger();
        if (thing && ++fittings < Enough) {
            Bag::PressNext(*thing);
            return true;
        }
        nextFitting = now + (thing ? Rest : BetweenLooks);
        return std::exchange(fittings, 0) > 0 && Finger::LeaveWindow();
    }
    // Others come to the buttons of the main screen when those there are used up.
    bool ChoosePotions(double now) {
        constexpr int Enough = 8;
        constexpr double Rest = 60;
        if (now < nextPotions || IsFighting()) return false;
        auto potion = Bag::OtherPotion(Game().mainHpIndex, ItemDetailType::HEALTHPOTION);
        const char* const button = potion ? "Text_HpPotion" : "Text_MpPotion";
        if (!potion) potion = Bag::OtherPotion(Game().mainMpIndex, ItemDetailType::MANAPOTION);
        if (potion && ++choices < Enough) {
            Bag::PutOnButton(*potion, button);
            return true;
        }
        if (potion) nextPotions = now + Rest;
        return std::exchange(choices, 0) > 0 && Finger::LeaveWindow();
    }
    // Opens the window of the character. What is pressed there, the screen offers.
    bool SpendPoints(double now) {
        constexpr double BetweenLooks = 120;
        if (now < nextPoints || IsFighting() || Game()._PlayData->_Stat.BonusStatPoint() == 0) return false;
        nextPoints = now + BetweenLooks;
        return Finger::PressSeen("CharInfoBtn", "the character");
    }
    void UseThing(double now) {
        if (const std::shared_ptr<ItemLiveData_New> thing = Bag::Held(step.Thing)) return Bag::PressNext(*thing);
        Onlooker::Get().Find(fmt::format("The bag lacks the thing {} of quest {}", step.Thing, step.Quest));
        waits = now + BetweenQuests;
    }

    // --- The next step of the story
    void GoOn(double now) {
        using enum StoryStep::Kind;
        switch (step.What) {
        case None: Finger::LeaveWindow(); return;
        case Press: return PressQuest(now);
        case HuntForLevel: return Train(now);
        case Wear: return UseThing(now);
        case Use: return step.Reach == 0 || IsThere(step.Reach) ? UseThing(now) : GoThere(now);
        case Gather: // he only has to stand still
            if (!IsThere(0)) GoThere(now);
            return;
        case Talk: return Meet(now);
        case Hunt: return Fight(now);
        case WinPlace: return step.IsMap() ? SetHunt(true) : GoThere(now);
        }
    }
    bool IsThere(int reach) const { return step.IsMap() && (!step.Place || step.TilesAway() <= reach); }
    void PressQuest(double now) {
        if (Finger::LeaveWindow()) return;
        SetHunt(false);
        if (Game().bCurDungeon && presses >= Tries && DungeonTrips::PressOut()) // no quest leads out of a dungeon
            presses = 0;
        else if (Finger::PressSeen("ListItem_QuestTapCon", "the quest"))
            ++presses;
        else {
            ++presses;
            Finger::PressSeen("Image_Back_Of_Btn", "the tab of quests");
            return;
        }
        waits = now + BetweenQuests;
    }
    // Presses whoever is meant. If he is covered or out of view, it goes nearer. False if nobody is there.
    bool PressWhoIsMeant(const std::string& name) const {
        const Ref<NPC> meant = step.IsMap() ? step.Nearest() : nullptr;
        if (!meant) return false;
        const std::optional<Vector2> point = Surroundings::PlaceInView(*meant);
        if (point && Driver::WhatCoversField(*point).empty())
            Finger::Press(*point, name);
        else
            Steps::Towards(meant->finaltilexy);
        return true;
    }
    void Meet(double now) {
        if (Finger::LeaveWindow()) return;
        SetHunt(false);
        if (!PressWhoIsMeant("whom the quest seeks")) return GoThere(now);
        waits = now + BetweenTalks;
    }
    // Strikes whoever is wanted, and lets the hunt go on from there.
    void Fight(double now) {
        constexpr int Near = 12;
        if (!step.IsMap()) return GoThere(now);
        if (Finger::LeaveWindow()) {
            // He has pressed a merchant who stands before the foe. The hunt finds the way around.
            if (hasStruck && AutoPlay::IsOn()) waits = now + BetweenQuests;
            return;
        }
        const Ref<NPC> fought = Game().playerControl->GetClickedTarget().As<NPC>();
        const bool strikesIt = fought && step.IsAbout(*fought);
        // Somebody may stand before the foe, so that the press doesn't reach it. The hunt does.
        hasStruck = !strikesIt && !hasStruck && PressWhoIsMeant("whom the quest wants");
        if (hasStruck) return;
        const bool mustGo = !strikesIt && !step.Nearest() && !IsFighting() && !IsThere(Near);
        return mustGo ? GoThere(now) : SetHunt(true);
    }
    // Hunts on the best ground of his level.
    void Train(double now) {
        if (goal != 0 && Game().MyMapIndex != goal) return Enter(goal, now);
        if (!Finger::LeaveWindow()) SetHunt(true);
    }
    // By the quest, on foot, or by the window of dungeons.
    void GoThere(double now) {
        constexpr int Walked = 30; // tiles
        const bool isFar = !step.IsMap() || step.TilesAway() > Walked;
        if (isFar && presses < Tries && !Game().bCurDungeon) return PressQuest(now);
        if (!step.IsMap()) return Enter(step.Map, now);
        if (Finger::LeaveWindow()) return;
        if (IsStuck()) { // somebody stands in the way: the hunt goes on from elsewhere
            presses = 0;
            waits = now + BetweenQuests;
            return SetHunt(true);
        }
        SetHunt(false);
        if (step.Place && !Steps::Towards(*step.Place)) presses = 0;
    }
    bool IsStuck() {
        constexpr int Enough = 5; // presses on the ground from the same tile
        const Int3 at = OwnCharacter()->finaltilexy;
        standing = at == stoodAt ? standing + 1 : 0;
        stoodAt = at;
        if (standing < Enough) return false;
        standing = 0;
        return true;
    }
    void Enter(int map, double now) {
        if (Game().bCurDungeon) {
            if (!Finger::LeaveWindow() && DungeonTrips::PressOut()) waits = now + BetweenTalks;
        } else if (DungeonTrips::Has(map))
            DungeonTrips::PressTowards(map);
        else
            presses = 0;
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

    static constexpr double BetweenTalks = 4;
    static constexpr int Tries = 2;       // presses on the quest that change nothing
    static constexpr int DeathsBorne = 3; // then he hunts for experience for a while
    static constexpr double Training = 600;

    double end, next = 0, storySince = Clock::ExactRealTime();
    double waits = 0; // until then he looks what his last press brings
    StepAside aside;
    StoryStep step;
    int goal = 0; // the map to which he wants
    std::string story;
    int presses = 0; // on the quest, since the story last went on
    Int3 stoodAt;
    int standing = 0;
    int deaths = 0;
    double trainsUntil = 0;
    bool wasDead = false, hasStruck = false;
    Ref<SceneObject> answered;
    struct Swipe {
        Vector2 From; // where the finger went down
        int Frame = 0;
    };
    std::optional<Swipe> swipe; // the movement that is being made
    int fittings = 0;           // how many presses the present thing has taken
    int choices = 0;            // the same for potions
    double nextFitting = 0, nextPoints = 0, nextPotions = 0;
};

const bool canFollow = [] {
    Driver::AddCommand("follow", [](const List<std::string>& words) -> std::optional<std::string> {
        static std::optional<Follower> follower;
        if (!follower) follower.emplace(DriverWords::NumberAt(words, 0, UsualPlay));
        const int goal = DriverWords::NumberAt(words, 1);
        const bool isThere = goal != 0 && Game().mainQuest && Game().mainQuest->iQuestIndex >= goal;
        const bool goesOn = isThere ? !follower->HasLeftWindows() : follower->Step();
        if (goesOn && !App::IsQuitting()) return std::nullopt;
        follower.reset();
        fmt::print("Followed the story up to {}\n", Surroundings::PlaceInStory());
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
