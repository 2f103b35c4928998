// Fights a single foe as a player does: strikes, and steps off the red ground shortly after an attack becomes visible.
// A command for driver scripts:
//
//     duel 2037 600           fights the NPC with that number for at most 600 seconds, and prints the result
//     duel 2037 600 still     never steps aside, like automatic hunting
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/ui/Input.h"
#include "game/player/PlayData.h"
#include "tools/DriverWords.h"
#include "tools/play/Finger.h"
#include "tools/play/Steps.h"
#include "tools/play/Surroundings.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
class Duellist {
public:
    Duellist(int foe, double seconds, bool standsStill)
        : foe(foe), begins(Clock::ExactRealTime()), ends(begins + seconds), standsStill(standsStill) {}

    // False when the fight is over.
    bool Step() {
        const double now = Clock::ExactRealTime();
        const Ref<PC> own = OwnCharacter();
        if (!own) return true;
        const int life = static_cast<int>(own->currentHP * 100 / std::max<int64_t>(1, Game()._PlayData->_Stat.MaxHp()));
        least = std::min(least, life);
        const Ref<NPC> npc = Foe();
        if (npc) {
            hasMet = true;
            lastSeen = now;
        }
        constexpr double OutOfSight = 5; // a foe that can't be found for so many seconds has been defeated
        const bool hasFallen = hasMet && now > lastSeen + OutOfSight;
        if (own->deadOrAlive == DeadOrAlive::DEAD) return Tell("lost", life);
        if (hasFallen) return Tell("won", life);
        if (now >= ends) return Tell("still on", life);
        if (!standsStill && aside.StaysOff(now)) return true;
        if (npc && !Game().playerControl->AttackButtonStatus()) Strike(*npc, now);
        return true;
    }

private:
    bool Tell(const char* outcome, int life) const {
        fmt::print("Duel with {}, {}: {} after {:.0f} s, {} % of life left, {} % at the least\n", foe,
                   standsStill ? "standing still" : "stepping aside", outcome, lastSeen - begins, life, least);
        std::fflush(stdout); // keeps the line in order with those of the log
        return false;
    }
    Ref<NPC> Foe() const {
        for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
            const Ref<NPC> npc = object.As<NPC>();
            if (npc && npc->Index() == foe && npc->deadOrAlive == DeadOrAlive::ALIVE) return npc;
        }
        return nullptr;
    }
    // The first press selects it, the next one strikes.
    void Strike(const NPC& npc, double now) {
        constexpr double BetweenPresses = 0.5;
        if (now < nextStrike) return;
        nextStrike = now + BetweenPresses;
        const std::optional<Vector2> point = Surroundings::PlaceInView(npc);
        if (Game().playerControl->GetClickedTarget().Get() == &npc)
            Input::Key(Input::KeyNamed("Space"));
        else if (point && Driver::WhatCoversField(*point).empty())
            Finger::Press(*point, "the foe");
        else
            Steps::Towards(npc.finaltilexy);
    }

    const int foe;
    const double begins, ends;
    const bool standsStill;
    double lastSeen = begins, nextStrike = 0;
    StepAside aside;
    int least = 100;
    bool hasMet = false;
};

const bool canFight = [] {
    Driver::AddCommand("duel", [](const List<std::string>& words) -> std::optional<std::string> {
        static std::optional<Duellist> duellist;
        if (!GameMain::Instance || !words.Has(0)) return "there is nobody to fight";
        constexpr int UsualSeconds = 600;
        if (!duellist)
            duellist.emplace(DriverWords::NumberAt(words, 0), DriverWords::NumberAt(words, 1, UsualSeconds),
                             DriverWords::At(words, 2) == "still");
        if (duellist->Step()) return std::nullopt;
        duellist.reset();
        return "";
    });
    return true;
}();
} // namespace
