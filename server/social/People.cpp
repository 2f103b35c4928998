/*
 * Finds a person by name or number, first among the accounts and, when these have nobody, among
 * the unplayed people of clans. Both lookups share one search and differ only in the test they
 * pass to it. The first match ends the search and is turned into a new Hero, so the order of the
 * clans decides which record is used.
 */
#include "server/social/People.h"

#include "engine/TextTools.h"
#include "server/GameServer.h"
#include "server/Invented.h"
#include "server/clans/Clan.h"

namespace Server {

namespace {
template <typename InClan>
std::shared_ptr<Hero> Embody(const InClan& known) {
    const auto hero = std::make_shared<Hero>();
    hero->Unique = known.Unique;
    hero->Name = known.Name;
    hero->Job = known.Job;
    hero->Gender = known.Gender;
    return hero;
}
// The same person may be in several clans. That of the asker says whether he is there.
template <typename IsMeant>
std::shared_ptr<Hero> FindInvented(const GameServer& server, const Hero& asker, const IsMeant& isMeant) {
    List<std::shared_ptr<Clan>> clans = server.accounts.Clans;
    // Goes into the function's own copy, so the server's list keeps its order. The asker's clan
    // may then occur twice, which does no harm as the first match returns.
    if (asker.OwnClan) clans.Insert(0, asker.OwnClan);
    for (const auto& clan : clans)
        for (const Clan::Member& member : clan->Members) {
            // Numbers below FirstMember belong to played characters, for whom the accounts have
            // already been asked.
            if (member.Unique < Invented::FirstMember || !isMeant(member.Unique, member.Name)) continue;
            const auto hero = Embody(member);
            hero->SavedAt = member.LeftAt;
            return hero;
        }
    for (const Clan::Applicant& guest : Clan::AllGuests(server.Clock())) // he may have left the clan again
        if (isMeant(guest.Unique, guest.Name)) return Embody(guest);
    return nullptr;
}
} // namespace

std::shared_ptr<Hero> SomebodyNamed(const GameServer& server, const Hero& asker, std::string_view name) {
    if (const auto hero = server.accounts.Named(asker.Channel, name)) return hero;
    return FindInvented(server, asker, [name](uint32_t, const std::string& known) { return known == name; });
}
std::shared_ptr<Hero> SomebodyNumbered(const GameServer& server, const Hero& asker, uint32_t unique) {
    if (const auto hero = server.accounts.Numbered(unique)) return hero;
    return FindInvented(server, asker, [unique](uint32_t known, const std::string&) { return known == unique; });
}
bool IsPlayed(const Hero& somebody) {
    return somebody.Unique < Invented::FirstMember;
}

} // namespace Server
