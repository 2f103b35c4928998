#include "server/Accounts.h"

#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/enums/Items.h"

namespace Server {

Accounts::Accounts(const World& world, std::string path) : world(world), path(std::move(path)) {
    if (this->path.empty() || !Files::Exists(this->path)) return;
    std::optional<std::string> text = Files::Read(this->path);
    if (!text) throw std::runtime_error(this->path + " can't be read");
    Load(*text);
}

void Accounts::Load(const std::string& text) {
    Json kept = Json::Parse(text);
    std::optional<std::string> secret = Ciphers::FromHex(kept["secret"].Text());
    if (!secret || secret->empty()) throw std::runtime_error(path + " holds no accounts");
    tokens = Tokens(*secret);
    nextAccount = static_cast<uint32_t>(kept["nextAccount"].Long());
    nextHero = static_cast<uint32_t>(kept["nextHero"].Long());
    nextItem = static_cast<uint64_t>(kept["nextItem"].Long());
    for (const std::string& name : kept["accounts"].Names()) {
        Json from = kept["accounts"][name];
        Account& account = accounts[name];
        account.Id = static_cast<uint32_t>(from["id"].Long());
        if (from.Has("storage")) {
            account.Storage = ReadItems(from["storage"]);
            account.StoragePlaces = from["storagePlaces"].Int();
        }
        for (int i = 0; i < from["heroes"].Count(); i++) {
            Hero hero = Hero::Read(from["heroes"][i]);
            if (!world.Jobs.contains(hero.Job)) continue;
            std::erase_if(hero.Skills, [&](const auto& known) {
                auto skill = world.Skills.find(known.first);
                return skill == world.Skills.end() || !skill->second.Levels.Has(known.second - 1);
            });
            for (int skill : world.SkillsOf(hero.Job)) hero.Skills.try_emplace(skill, 1);
            auto map = world.Maps.find(hero.Map);
            if (map == world.Maps.end() || !map->second.IsWalkable(hero.At)) {
                hero.Map = world.StartMap; // the world has changed since
                hero.At = world.Maps.at(hero.Map).Start;
            }
            account.Heroes.Add(std::make_shared<Hero>(std::move(hero)));
        }
    }
}

void Accounts::Save() const {
    if (path.empty()) return;
    std::vector<std::pair<std::string, Json>> kept;
    for (const auto& [name, account] : accounts) {
        std::vector<Json> heroes;
        for (const auto& hero : account.Heroes) heroes.push_back(hero->Write());
        kept.emplace_back(name, Json::Object({{"id", account.Id},
                                              {"storage", WriteItems(account.Storage)},
                                              {"storagePlaces", account.StoragePlaces},
                                              {"heroes", Json::Array(heroes)}}));
    }
    Json all = Json::Object({{"secret", Ciphers::ToHex(tokens.Secret())},
                             {"nextAccount", nextAccount},
                             {"nextHero", nextHero},
                             {"nextItem", nextItem},
                             {"accounts", Json::Object(kept)}});
    Files::Write(path, all.Write() + "\n");
}

Account& Accounts::Of(const std::string& name) {
    Account& account = accounts[name];
    if (account.Id == 0) account.Id = nextAccount++;
    return account;
}

bool Accounts::IsTaken(std::string_view heroName) const {
    return All().Find([&](const auto& hero) { return hero->Name == heroName; }) != nullptr;
}

std::shared_ptr<Hero> Accounts::Make(Account& account, int channel, int job, int gender, const std::string& name,
                                     uint32_t now) {
    auto hero = std::make_shared<Hero>();
    hero->Unique = nextHero++;
    hero->Channel = channel;
    hero->Name = name;
    hero->Job = job;
    hero->Gender = gender;
    hero->Money = 300;
    hero->Rubies = 500;
    hero->Silver = 300;
    hero->Map = world.StartMap;
    hero->At = world.Maps.at(hero->Map).Start;
    hero->MadeAt = hero->SavedAt = now;
    for (const StartItem& start : world.StartItems) {
        if (start.Job != 0 && start.Job != job) continue;
        const ItemKind& kind = world.Items.at(start.Item);
        OwnedItem* item = hero->Take(kind, start.Count, nextItem++);
        if (start.IsWorn) hero->Worn[0].at(static_cast<size_t>(kind.Place)) = item->Unique;
        if (kind.Kind == static_cast<int>(ItemDetailType::HEALTHPOTION)) hero->HpPotion = kind.Index;
        if (kind.Kind == static_cast<int>(ItemDetailType::MANAPOTION)) hero->MpPotion = kind.Index;
    }
    constexpr size_t FirstSkillSlot = 8; // beside the attack button
    constexpr int Skill = 2;
    size_t slot = FirstSkillSlot;
    for (int skill : world.SkillsOf(job)) {
        hero->Skills[skill] = 1;
        hero->QuickSlots.at(slot++) = {Skill, skill, 0, true};
    }
    HeroStats stats = hero->Stats(world);
    hero->Hp = stats.MaxHp;
    hero->Mp = stats.MaxMp;
    hero->Mails.Add({.Id = static_cast<uint32_t>(nextItem++),
                     .From = "객주 김서방",
                     .Text = "먼 길에 보태 쓰시오.",
                     .EndsAt = now + Letter::Kept,
                     .Gifts = world.StartGifts});
    account.Heroes.Add(hero);
    Save();
    return hero;
}

List<std::shared_ptr<Hero>> Accounts::All() const {
    List<std::shared_ptr<Hero>> heroes;
    for (const auto& [name, account] : accounts) heroes.AddRange(account.Heroes);
    return heroes;
}

std::shared_ptr<Hero> Accounts::Named(int channel, std::string_view name) const {
    for (const auto& hero : All())
        if (hero->Channel == channel && EqualsIgnoreCase(hero->Name, name)) return hero;
    return nullptr;
}

List<std::shared_ptr<Hero>> Accounts::HeroesOn(const Account& account, int channel) const {
    List<std::shared_ptr<Hero>> heroes;
    for (const auto& hero : account.Heroes)
        if (hero->Channel == channel) heroes.Add(hero);
    return heroes;
}

} // namespace Server
