// Shows the server's answers about guardians and transforms in their windows, and what concerns guardians also in the
// older ones. kind: a SpiritKind
#pragma once

#include <memory>
#include <span>

struct SinSuData;
struct SP_SINSUSCRAP;

namespace SpiritAnswers {
void ShowCount(int kind); // the player has more or fewer of one
void ShowLook(int kind, int skin);
void ShowCollected(int collection); // one of guardians is complete
void ShowScrapped(const SP_SINSUSCRAP& answer);

// --- Joining. The older window of guardians sends the same request; the one that has asked gets the answer
void ShowJoined(int kind, std::span<const int> made);
void RefuseJoining(int kind);

// --- Growth of a guardian, before and after
using Guardian = std::shared_ptr<SinSuData>;
void ShowInList(int guardian); // its row, with the new values
void ShowExperience(const Guardian& before, const Guardian& now);
void RefuseExperience(int why);
void ShowRise(const Guardian& before, const Guardian& now);
} // namespace SpiritAnswers
