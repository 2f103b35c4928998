// What players do in their clan, and with clans that they want to join. All of it is sent as CP_Munpa, whose values
// mean something different for each ClanAction. Here each action has its own function, which names these values. It
// returns false when nothing is sent: the reasons are those of ClanRequests::MunpaProcess.
#pragma once

#include <cstdint>
#include <string>

enum class MunpaMemberClass : int32_t;

namespace ClanOrders {

// --- Members
bool Attend();                         // once a day
bool Donate(int gift);                 // 1: coins, 2: gold, 3: much gold
bool DonateMany(int gift, int count);  // the same gift several times
bool SetWord(const std::string& word); // the member's words, which the whole clan can read
bool Leave();
bool Dissolve(); // for the master, who can't leave

// --- Those who want to join
bool Apply(uint32_t clan, const std::string& words = ""); // joins at once if the clan takes everybody
bool Withdraw(uint32_t clan);                             // takes the application back

// --- Those who lead the clan
bool AnswerApplicant(uint32_t who, bool isAdmitted);
bool ChangeRank(uint32_t member, MunpaMemberClass rank);
bool Expel(uint32_t member);
bool SetJoining(int joining); // how others can join: a ClanJoining

} // namespace ClanOrders
