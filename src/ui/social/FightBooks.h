// What both books of fights, the newer and the older one, ask of the server and of the player. Neither window has to be
// loaded for it.
#pragma once

#include <memory>

struct KillRecord;

namespace FightBooks {
void AskForRecords(); // asks for the newest page, unless the records that came last are still fresh
void RecordsAreOld(); // there has been a fight since they came: an open book asks for them at once

// Each record can be answered once: a death with revenge, which leads to the killer, and a kill with mockery. These ask
// the player whether he wants that for its price, and then send the answer.
void AskForRevengeInBrief(const std::shared_ptr<KillRecord>& record);
void AskForRevengeWithCost(const std::shared_ptr<KillRecord>& record); // in the window that compares price and money
void AskForMockery(const std::shared_ptr<KillRecord>& record);
void RevengeResult(bool Result); // the server's reply to either answer
} // namespace FightBooks
