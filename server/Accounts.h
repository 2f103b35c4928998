// The accounts with their characters, and the clans. They are kept in memory, and also in a file if one is given, to
// which every change is written within a second. Each account and each clan has a line of its own there, so a damaged
// line loses nothing else. What all players share has a line, too.
#pragma once

#include "server/Hero.h"
#include "server/Tokens.h"
#include "server/clans/Clan.h"

namespace Server {

struct Account {
    std::string Name;
    uint32_t Id = 0;
    List<std::shared_ptr<Hero>> Heroes;
    // These three belong to all characters of the account together.
    List<OwnedItem> Storage;
    int StoragePlaces = 20;
    Features Shared;
    uint32_t InPlay = 0; // the character in the game, 0 for none; after a lost connection its player goes on with it
};

class Accounts {
public:
    // With an empty path nothing is written to a file. If the file can't be read this throws, so that it isn't
    // overwritten. If only some of its lines can't be read, or have characters of a class that the tables lack, they
    // are copied to another file beside it, and `tell` gets a message about that.
    Accounts(const World& world, std::string path, std::function<void(const std::string&)> tell);
    // Writes the whole file anew if anything has changed. Tells the log when writing fails, and when it works again.
    void Save();

    Account& Of(const std::string& name);          // makes the account if there is none of that name
    static bool IsName(std::string_view heroName); // as WhyNotName has it
    // Makes a character with all that a new one has. `channel` is the server of the list where it lives.
    std::shared_ptr<Hero> Make(Account& account, int channel, int job, int gender, const std::string& name,
                               uint32_t now);
    void Remove(const std::shared_ptr<Hero>& hero);
    List<std::shared_ptr<Hero>> All() const;
    std::shared_ptr<Hero> Named(int channel, std::string_view name) const; // null when nobody there has that name
    std::shared_ptr<Hero> Numbered(uint32_t unique) const;                 // null when no character has that number
    bool IsInPlay(const Hero& hero) const; // also after a lost connection, until its player signs in anew
    List<std::shared_ptr<Hero>> HeroesOn(const Account& account, int channel) const;
    std::map<std::string, Account>& ByName() { return accounts; }
    uint64_t NumberForItem() { return numbers.Item++; } // another one each time, also for letters and sales
    uint32_t NumberForClan();                           // the same for clans that players found
    const Tokens& Passes() const { return tokens; }     // issues and checks sign-in tokens

    List<std::shared_ptr<Clan>> Clans;
    Features Common; // what features keep for good for all players together

private:
    // The next free numbers. Every line of the file repeats them, so that no number is given twice when a line is lost.
    struct Numbers {
        uint32_t Account = 1, Hero = 1, Clan = 100;
        uint64_t Item = 1;
    };
    bool ReadLine(const Json& line);
    void MendAfterReading();

    const World& world;
    const std::string path;
    Tokens tokens;
    std::map<std::string, Account> accounts;
    Numbers numbers;
    std::string saved; // what the file holds
    const std::function<void(const std::string&)> tell;
    bool hasFailed = false; // the last attempt to write the file has failed
};

} // namespace Server
