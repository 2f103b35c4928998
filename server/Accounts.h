// The accounts and their characters. They live in memory, and in a file when one is given.
#pragma once

#include "server/Hero.h"
#include "server/Tokens.h"

namespace Server {

struct Account {
    uint32_t Id = 0;
    List<std::shared_ptr<Hero>> Heroes;
    // What its characters share.
    List<OwnedItem> Storage;
    int StoragePlaces = 20;
    // Whom a connection was lost with in the middle of play: the next one goes on with it.
    std::shared_ptr<Hero> Left;
};

class Accounts {
public:
    // An empty path keeps nothing. A file that can't be read throws, so that it isn't written over.
    Accounts(const World& world, std::string path);
    void Save() const;

    Account& Of(const std::string& name); // made at its first sign-in
    bool IsTaken(std::string_view heroName) const;
    std::shared_ptr<Hero> Make(Account& account, int channel, int job, int gender, const std::string& name,
                               uint32_t now);
    List<std::shared_ptr<Hero>> All() const;
    std::shared_ptr<Hero> Named(int channel, std::string_view name) const; // null when nobody there has that name
    List<std::shared_ptr<Hero>> HeroesOn(const Account& account, int channel) const;
    uint64_t& NextItem() { return nextItem; } // the number for the next new item
    const Tokens& Passes() const { return tokens; }

private:
    void Load(const std::string& text);

    const World& world;
    const std::string path;
    Tokens tokens;
    std::map<std::string, Account> accounts;
    uint32_t nextAccount = 1, nextHero = 1;
    uint64_t nextItem = 1;
};

} // namespace Server
