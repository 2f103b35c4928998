// Characters that a server finds in its file when it starts, though nobody has ever played them.
#pragma once

#include "protocol/enums/Combat.h"
#include "protocol/enums/GameState.h"
#include "server/Accounts.h"
#include "server/Channels.h"

// Makes a new character, and an account of that name for it.
inline std::shared_ptr<Server::Hero> MakeHero(Server::Accounts& accounts, const std::string& account,
                                              PCJob job = PCJob::SwordsMan) {
    constexpr uint32_t MadeAt = 1;
    return accounts.Make(accounts.Of(account), Server::Channels[0].Index, ToInt(job), ToInt(PCSex::Man), "바리",
                         MadeAt);
}
