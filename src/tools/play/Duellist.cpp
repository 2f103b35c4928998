// Fights one that stands there as a player does, whoever he is: he strikes, and steps aside a moment after he has seen
// that something comes.
//
//     duel 2037 600           for at most so many seconds, and reads how it went
//     duel 2037 600 hastily   the same, but he presses to step aside twice a second, whatever he sees
//     careful 600 "승리"      leaves striking to automatic hunting, and steps aside until that text is seen
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/Numbers.h"
#include "engine/ui/Input.h"
#include "game/player/PlayData.h"
#include "tools/play/Surroundings.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/Dangers.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Presses keys as often as a player does.
class Hands {
public:
    // Once he has seen that something comes.
    void StepAside(double now) {
        constexpr double Reacts = 0.9;
        if (!Dangers::Get().IsThreatened())
            calmAt = now;
        else if (now >= calmAt + Reacts)
            Press(Aside, now);
    }
    // Whatever he sees.
    void StepAsideHastily(double now) {
        constexpr double BetweenPresses = 0.5;
        if (now < hurriedAt + BetweenPresses) return;
        Input::Key(Input::KeyNamed(Aside));
        hurriedAt = now;
    }
    void Press(const char* key, double now) {
        constexpr double BetweenPresses = 1.5;
        if (now < next) return;
        Input::Key(Input::KeyNamed(key));
        next = now + BetweenPresses;
    }

private:
    static constexpr const char* Aside = "Z";
    double next = 0, calmAt = Clock::ExactRealTime(), hurriedAt = calmAt;
};

class Duellist {
public:
    Duellist(int foe, double seconds, bool isHasty)
        : foe(foe), isHasty(isHasty), begins(Clock::ExactRealTime()), ends(begins + seconds) {}

    bool Step() {
        const double now = Clock::ExactRealTime();
        const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
        if (!own) return true;
        const int life = static_cast<int>(own->currentHP * 100 / std::max<int64_t>(1, Game()._PlayData->_Stat._i64Hp));
        least = std::min(least, life);
        const bool isThere = FindFoe();
        hasMet |= isThere;
        const bool isLost = own->deadOrAlive == DeadOrAlive::DEAD, isWon = hasMet && !isThere && now > metAt + 5;
        if (isThere) metAt = now;
        if (isLost || isWon || now >= ends) {
            fmt::print("Duel with {}: {} after {:.0f} s, {} % of life left, {} % at the least\n", foe,
                       isLost  ? "lost"
                       : isWon ? "won"
                               : "still on",
                       metAt - begins, life, least);
            std::fflush(stdout); // among what the log tells
            return false;
        }
        if (isHasty)
            hands.StepAsideHastily(now);
        else
            hands.StepAside(now);
        if (!Game().playerControl->AttackButtonStatus()) hands.Press("Space", now);
        return true;
    }

private:
    bool FindFoe() const {
        for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
            const Ref<NPC> npc = object.As<NPC>();
            if (npc && npc->Index() == foe && npc->deadOrAlive == DeadOrAlive::ALIVE) return true;
        }
        return false;
    }

    const int foe;
    const bool isHasty;
    const double begins, ends;
    double metAt = begins;
    Hands hands;
    int least = 100;
    bool hasMet = false;
};

const bool canFight = [] {
    Driver::AddCommand("duel", [](const List<std::string>& words) -> std::string {
        static std::optional<Duellist> duellist;
        if (!GameMain::Instance || !words.Has(0)) return "there is nobody to fight";
        if (!duellist)
            duellist.emplace(ParseNumberOr(words[0], 0), words.Has(1) ? ParseNumberOr(words[1], 600) : 600,
                             words.Has(2));
        if (duellist->Step()) return "again";
        duellist.reset();
        return "";
    });
    Driver::AddCommand("careful", [](const List<std::string>& words) -> std::string {
        static std::optional<Hands> hands; // while he is careful
        static double end = 0;
        if (!GameMain::Instance || !words.Has(1)) return "there is nothing to wait for";
        const double now = Clock::ExactRealTime();
        if (!hands) {
            hands.emplace();
            end = now + ParseNumberOr(words[0], 0);
        }
        const bool isSeen = Driver::Locate(words[1]).has_value();
        if (!isSeen && now < end) {
            if (Game().playerControl) hands->StepAside(now);
            return "again";
        }
        hands.reset();
        return isSeen ? "" : words[1] + " isn't there";
    });
    return true;
}();
} // namespace
