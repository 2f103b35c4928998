// Plays as somebody does who only follows what the screen offers: questions, talks, rewards, what the tutorial points
// at, and the quest, when nothing else is offered. An Onlooker watches.
//
//     follow 7200             for so many seconds
//     away 7200               nobody plays, but the Onlooker watches
#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"
#include "tools/play/Onlooker.h"
#include "tools/play/Surroundings.h"

namespace {
// What is answered first when several are offered.
constexpr std::array Offers{"건너뛰기", "수락", "보상 받기", "받기", "부활", "시작", "확인"};
constexpr double Hesitation = 1.5, BetweenQuests = 12, PatienceWithStory = 2400;

class Follower {
public:
    explicit Follower(double seconds) : end(Clock::ExactRealTime() + seconds) {}

    // False when the time is over.
    bool Step() {
        const double now = Clock::ExactRealTime();
        if (now >= end) return false;
        if (now < next) return true;
        next = now + Hesitation;
        if (const std::string place = Surroundings::PlaceInStory(); place != story) {
            story = place;
            storySince = now;
        } else if (now > storySince + PatienceWithStory) {
            Onlooker::Get().Find("The story stands still: " + story);
            storySince = now;
        }
        if (const std::optional<Pointer::Target> offered = Offered()) {
            Press(offered->Point, NameForReaders(*offered->Object));
            lastOffer = now;
        } else if (const std::optional<Vector2> marked = Driver::Locate("Image_Selected_Square")) {
            Press(*marked, "what the tutorial points at");
        } else if (now > lastOffer + BetweenQuests) {
            if (const std::optional<Vector2> quest = Driver::Locate("ListItem_QuestTapCon")) Press(*quest, "the quest");
            lastOffer = now;
        }
        return true;
    }

private:
    static void Press(Vector2 point, const std::string& name) {
        Onlooker::Get().Note("press " + name);
        Input::Tap(point);
    }
    static std::optional<Pointer::Target> Offered() {
        std::optional<Pointer::Target> best;
        size_t bestPlace = Offers.size();
        for (const Pointer::Target& target : Pointer::Targets())
            for (const Ref<Text>& label : target.Object->GetComponentsInChildren<Text>()) {
                const size_t place =
                    static_cast<size_t>(std::ranges::find(Offers, Trim(label->GetText())) - Offers.begin());
                if (place >= bestPlace || Surroundings::EndsTheGame(*target.Object)) continue;
                best = target;
                bestPlace = place;
            }
        return best;
    }

    double end, next = 0, lastOffer = 0, storySince = Clock::ExactRealTime();
    std::string story;
};

const bool canFollow = [] {
    Driver::AddCommand("follow", [](const List<std::string>& words) -> std::string {
        static std::optional<Follower> follower;
        if (!follower) follower.emplace(words.Has(0) ? ParseNumberOr(words[0], 60) : 60);
        if (follower->Step() && !App::IsQuitting()) return "again";
        follower.reset();
        fmt::print("Followed what was offered, up to {}\n", Surroundings::PlaceInStory());
        return "";
    });
    Driver::AddCommand("away", [](const List<std::string>& words) -> std::string {
        static double end = 0;
        Onlooker::Get();
        if (end == 0) end = Clock::ExactRealTime() + (words.Has(0) ? ParseNumberOr(words[0], 60) : 60);
        if (Clock::ExactRealTime() < end && !App::IsQuitting()) return "again";
        end = 0;
        fmt::print("Was away, up to {}\n", Surroundings::PlaceInStory());
        return "";
    });
    return true;
}();
} // namespace
