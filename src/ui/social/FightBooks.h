// What both books of fights, the newer and the older one, ask of the server and of the player. Neither window has to be
// loaded for it.
#pragma once

#include <memory>

struct KillRecord;

namespace FightBooks {
void AskForRecords(); // asks for the newest page, unless the records that came last are still fresh
void RecordsAreOld(); // there has been a fight since they came: an open book asks for them at once

// Each record can be answered once: a death with revenge, which leads to the killer, and a kill with mockery. The
// player is asked first. There are two questions before revenge, a short one and one that shows the price beside his
// money.
void Revenge(const std::shared_ptr<KillRecord>& record);
void AskForRevenge(const std::shared_ptr<KillRecord>& record);
void Laugh(const std::shared_ptr<KillRecord>& record);
void RevengeResult(bool Result); // the server's reply to either answer
} // namespace FightBooks
