/*
 * Turns each thing that a player does with a clan into one call of MunpaProcess, which does the
 * checking and sending and whose result goes back to the caller unchanged. The first argument is 0
 * where the player's own clan is meant, and otherwise the number of a clan or a person.
 * MunpaProcess relies on this to find the clan whose members would change.
 */
#include "requests/ClanOrders.h"

#include "game/GameMain.h"
#include "game/state/OwnClanData.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"

// --- Members

bool ClanOrders::Attend() {
    return Game().networkMain->MunpaProcess(0, ClanAction::Attend);
}
bool ClanOrders::Donate(int gift) {
    return Game().networkMain->MunpaProcess(0, ClanAction::Donate, gift);
}
bool ClanOrders::DonateMany(int gift, int count) {
    return Game().networkMain->MunpaProcess(0, ClanAction::DonateMany, gift, count);
}
bool ClanOrders::SetWord(const std::string& word) {
    return Game().networkMain->MunpaProcess(0, ClanAction::SetWord, 0, 0, word);
}
bool ClanOrders::Leave() {
    return Game().networkMain->MunpaProcess(0, ClanAction::Leave);
}
bool ClanOrders::Dissolve() {
    return Game().networkMain->MunpaProcess(0, ClanAction::Dissolve);
}

// --- Those who want to join

bool ClanOrders::Apply(uint32_t clan, const std::string& words) {
    return Game().networkMain->MunpaProcess(clan, ClanAction::Apply, 0, 0, words);
}
bool ClanOrders::Withdraw(uint32_t clan) {
    return Game().networkMain->MunpaProcess(clan, ClanAction::Withdraw);
}

// --- Those who lead the clan

bool ClanOrders::AnswerApplicant(uint32_t who, bool isAdmitted) {
    // Only an approval adds a member, so only that is refused while a siege binds the clan. A
    // rejection still goes through.
    return Game().networkMain->MunpaProcess(who, isAdmitted ? ClanAction::Approve : ClanAction::Reject);
}
bool ClanOrders::ChangeRank(uint32_t member, MunpaMemberClass rank) {
    return Game().networkMain->MunpaProcess(member, ClanAction::ChangeRank, ToInt(rank));
}
bool ClanOrders::Expel(uint32_t member) {
    return Game().networkMain->MunpaProcess(member, ClanAction::Expel);
}
bool ClanOrders::SetJoining(int joining) {
    // A clan that takes nobody for now keeps the way to join that it had.
    const bool takesNobody = joining == ClanJoining::Nobody;
    // Nobody never goes out as a method. If the clan's stored method is 1, Nobody sends 1 and 1;
    // any other way to join sends its own value and 0.
    const int method = takesNobody ? MyMunpaData().iMunpaJoinMethod : joining;
    return Game().networkMain->MunpaProcess(0, ClanAction::Settings, method, takesNobody ? 1 : 0);
}
