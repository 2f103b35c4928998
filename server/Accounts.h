// The accounts with their characters, and the clans. They live in memory, and in a file when one is given, which
// follows every change within a second: one line for each of them, so that a damaged one doesn't take the others along.
// What belongs to all has a line, too.
#pragma once

#include "server/Hero.h"
#include "server/Tokens.h"
#include "server/clans/Clan.h"

namespace Server {

struct Account {
    std::string Name;
    uint32_t Id = 0;
    List<std::shared_ptr<Hero>> Heroes;
    // What its characters share.
    List<OwnedItem> Storage;
    int StoragePlaces = 20;
    Features Shared;
    uint32_t InPlay = 0; // the character that is played, 0 for none; who has lost his connection goes on with it
};

class Accounts {
public:
    // An empty path keeps nothing. A file that can't be read throws, so that it isn't written over. `tell` hears of
    // lines that can't; they are put aside in a file beside it.
    Accounts(const World& world, std::string path, std::function<void(const std::string&)> tell);
    // Writes what has changed, all of it or nothing. Says so when that fails, and when it goes on.
    void Save();

    Account& Of(const std::string& name);          // made at its first sign-in
    static bool IsName(std::string_view heroName); // letters and digits, not too many
    // By anybody on any server but that one; "HONG" is "hong".
    bool IsTaken(std::string_view heroName, const Hero* but = nullptr) const;
    std::shared_ptr<Hero> Make(Account& account, int channel, int job, int gender, const std::string& name,
                               uint32_t now);
    void Remove(const std::shared_ptr<Hero>& hero);
    List<std::shared_ptr<Hero>> All() const;
    std::shared_ptr<Hero> Named(int channel, std::string_view name) const; // null when nobody there has that name
    std::shared_ptr<Hero> Numbered(uint32_t unique) const;                 // the same
    List<std::shared_ptr<Hero>> HeroesOn(const Account& account, int channel) const;
    std::map<std::string, Account>& ByName() { return accounts; }
    uint64_t& NextItem() { return numbers.Item; } // the number for the next new item
    uint32_t NextClan() { return numbers.Clan++; }
    const Tokens& Passes() const { return tokens; }

    List<std::shared_ptr<Clan>> Clans;
    Features Common; // what lasts and belongs to nobody alone

private:
    // For whoever and whatever comes next. Every line carries them, so that no number is given twice if one is lost.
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
    bool hasFailed = false; // to save
};

} // namespace Server
