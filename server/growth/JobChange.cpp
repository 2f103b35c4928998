// Changes the class of a character for a ticket. Items, skills and entries of books that the player wants to keep are
// exchanged for their counterparts of the new class, at the prices of the client's table ChangeJobInfo. If he can't pay
// for all of them, nothing changes.
#include "protocol/Growth.h"
#include "protocol/JobChangeOptions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/growth/ClassChange.h"
#include "server/growth/SkillState.h"
#include "server/items/Bag.h"
#include "server/items/OptionKind.h"
#include "tables/combat/TextData_ChangeJobInfo.h"

namespace Server {

namespace {
using ChangeOf = _TextData_ChangeJob::Type; // the table's column "kind"

// A copy of the character that is changed step by step, and the price so far.
class Change {
public:
    Change(const World& world, Hero hero, int job) : Changed(std::move(hero)), world(world), job(job) {}

    // Each of these functions exchanges something for its counterpart and adds the price. They return false when there
    // is no counterpart, and TurnSkill the reason.
    bool TurnItem(const stChangeItem& wanted) {
        OwnedItem* item = Changed.Find(static_cast<uint64_t>(int64_t{wanted._i64OriginUnique}));
        if (!item || item->Index != wanted._i32OriginIndex ||
            !Exchange(ChangeOf::Equipment, item->Index, wanted._i32ChangeIndex, 1, item->IsBound))
            return false;
        const ItemKind &old = world.Items.at(item->Index), &kind = world.Items.at(wanted._i32ChangeIndex);
        item->Index = kind.Index;
        for (int slot = 0; slot < Limits::EmblemSlots; ++slot) ChangeEmblem(*item, slot);
        for (int line = 0; line < OwnedItem::OptionLines; ++line)
            if (!TurnOption(*item, line, old, kind, wanted._i32ChangeIdentifyList[line])) return false;
        return true;
    }
    // A skill becomes a book for the new class, or the experience of its training is given back.
    int TurnSkill(const stChangeSkill& wanted, Accounts& numbers, uint32_t now) {
        const int skill = wanted._i32OriginIndex, book = wanted._i32ChangeIndex;
        if (Changed.SkillLevel(skill) == 0) return ENUM_ALL_ERROR_FAILED;
        if (wanted._i32Proficiency != 0) {
            ForgetTraining(Changed, world, skill);
            AddPrice(RowOf(ChangeOf::Practice, skill));
        }
        if (book == 0) return SUCCESS;
        if (exchanged.contains(skill) || !Exchange(ChangeOf::Skills, skill, book)) return ENUM_ALL_ERROR_FAILED;
        if (!Changed.Take(world.Items.at(book), 1, numbers, now)) return ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR;
        exchanged.insert(skill);
        return SUCCESS;
    }
    template <typename Turn, typename Records>
    bool TurnHeld(ChangeOf kind, Turn turn, const Records& records) {
        for (const stChangeContent& each : records) {
            const int from = each._i32OriginIndex, to = each._i32ChangeIndex;
            if (from == 0) continue;
            const int copies = kind == ChangeOf::Tablets ? CountTablets(Changed, from) : 1;
            if (!Exchange(kind, from, to, copies) || !turn(Changed, from, to)) return false;
        }
        return true;
    }
    bool TurnBooks(const CP_CHANGE_JOB& wanted) {
        const auto isMarked = [](const auto& words, const Table::Row& row) {
            const int word = row.Int("word");
            return words.Has(word) && (static_cast<uint32_t>(int{words[word]}) >> row.Int("bit") & 1) != 0;
        };
        std::set<int> entries, newEntries, collections, newCollections;
        for (const Table::Row& row : world.ClientTable("ItemDogam").Rows()) {
            if (isMarked(wanted._dwDogamList, row)) entries.insert(row.Int("index"));
            if (isMarked(wanted._dwChangeDogamList, row)) newEntries.insert(row.Int("index"));
        }
        // The request names a collection by its places.
        for (const Table::Row& row : world.ClientTable("SuJibInfo_Item").Rows()) {
            if (row.Int("season") != 0) continue; // collections of a season are left alone
            if (isMarked(wanted._dwSujibList, row)) collections.insert(row.Int("set"));
            if (isMarked(wanted._dwChangeSujibList, row)) newCollections.insert(row.Int("set"));
        }
        return ExchangeChosen(ChangeOf::ItemBook, entries, newEntries) &&
               ExchangeChosen(ChangeOf::Collections, collections, newCollections) &&
               ChangeEntries(Changed, entries, newEntries) &&
               ChangeCollections(Changed, world, collections, newCollections);
    }
    // Changes the class itself. Skills of the old class are lost, but the points spent on them come back.
    void Finish(int gender) {
        Changed.Job = job;
        Changed.Gender = gender;
        std::erase_if(Changed.Skills, [&](const auto& skill) {
            const bool isLost = !world.Skills.at(skill.first).IsFor(job) || exchanged.contains(skill.first);
            if (!isLost) return false;
            Changed.SkillPoints += PointsIn(Changed, skill.first);
            Changed.Of<StoneLevels>().BySkill.erase(skill.first);
            return true;
        });
        Changed.ClearQuickSlots();
        Changed.BeginSkills(world);
        for (PassivePlaces::Set& set : Changed.Of<PassivePlaces>().Sets)
            for (int& skill : set)
                if (Changed.SkillLevel(skill) == 0) skill = 0;
        const HeroStats stats = Changed.Stats(world);
        Changed.Hp = std::min(Changed.Hp, stats.MaxHp);
        Changed.Mp = std::min(Changed.Mp, stats.MaxMp);
    }

    Hero Changed;
    std::map<int, int> Price; // so far: how many of each item

private:
    // The row of what can be exchanged for `from`, with the price; null when it can't be exchanged.
    const Table::Row* RowOf(ChangeOf kind, int from) const {
        for (const Table::Row& row : world.ClientTable("ChangeJobInfo").Rows())
            if (row.Int("kind") == static_cast<int>(kind) &&
                (row.Int("origin") == from || row.Ints("of each class").Contains(from)))
                return &row;
        return nullptr;
    }
    void AddPrice(const Table::Row* row, int copies = 1, bool isBound = false) { // null: it costs nothing
        if (row) Price[row->Int("item")] += row->Int(isBound ? "for what is bound" : "so many") * copies;
    }
    // Adds the price if `to` is the counterpart of `from` for the new class; false if it isn't.
    bool Exchange(ChangeOf kind, int from, int to, int copies = 1, bool isBound = false) {
        const Table::Row* row = RowOf(kind, from);
        if (!row || row->Ints("of each class")[job - 1] != to) return false;
        AddPrice(row, copies, isBound);
        return true;
    }
    // The same for the books. Their rows don't say what is for which class: the player chooses anything from the row of
    // what he gives away.
    bool ExchangeChosen(ChangeOf kind, const std::set<int>& from, const std::set<int>& to) {
        std::multiset<const Table::Row*> given, chosen;
        for (int one : from) given.insert(RowOf(kind, one));
        for (int one : to) chosen.insert(RowOf(kind, one));
        for (const Table::Row* row : given) AddPrice(row);
        return given == chosen && !given.contains(nullptr);
    }
    // An option that such equipment can have; null if there is none that fits.
    template <typename Fits>
    const Table::Row* FindOption(const ItemKind& kind, Fits fits) const {
        for (const Table::Row& row : world.ClientTable("ItemCreationInfo").Rows())
            if (row.Int("kind") == OptionKind(kind) && row.Int("rank") == kind.Rank && fits(row)) return &row;
        return nullptr;
    }
    // The row that gives the new class something else for this stat; null if there is none.
    const Table::Row* RowOfStat(ChangeOf kind, int stat) const {
        for (const Table::Row& row : world.ClientTable("ChangeJobInfo").Rows()) {
            const List<int> members = row.Ints("of each class");
            if (row.Int("kind") == static_cast<int>(kind) && members[Changed.Job - 1] == stat &&
                members[job - 1] != stat)
                return &row;
        }
        return nullptr;
    }
    // Exchanges an option of equipment, which was of the kind `old` until now. wanted: the stat that the player wants
    // there, 0 for the old one. Only options for life and energy have a price: those for attacks follow the class for
    // nothing, since the old ones would be of no use to it, and so do all options of shields.
    bool TurnOption(OwnedItem& item, int line, const ItemKind& old, const ItemKind& kind, int wanted) {
        const int number = item.OptionIn(line);
        const Table::Row* before = FindOption(old, [=](const Table::Row& row) { return row.Int("place") == number; });
        const int stat = before ? before->Int("stat") : 0;
        if (wanted == 0 || wanted == stat) return true;
        const bool isShield = kind.Is(ItemDetailType::SHIELD);
        const Table::Row* exchange = RowOfStat(isShield ? ChangeOf::Shields : ChangeOf::LifeAndEnergy, stat);
        const JobChangeOptions ofAttack{.MyJob = PCJob{Changed.Job}, .TargetJob = PCJob{job}};
        if (wanted != (exchange ? exchange->Ints("of each class")[job - 1] : ofAttack.GetChangedAtkOption(stat)))
            return false;
        if (!isShield) AddPrice(exchange, 1, item.IsBound);
        // The new option is as strong as the old one. Shields have it at the same place in the table.
        const Table::Row* after = FindOption(kind, [&](const Table::Row& row) {
            const char* strength = isShield ? "place" : "value";
            return row.Int("stat") == wanted && row.Int(strength) == before->Int(strength);
        });
        if (after) item.SetOption(line, after->Int("place"));
        return true;
    }

    // Exchanges the option of an emblem for its counterpart of the same strength.
    void ChangeEmblem(OwnedItem& item, int slot) const {
        SlotOfEmblem emblem = item.EmblemIn(slot);
        const auto& options = world.ClientTable("EmblemOptionInfo").Rows();
        const auto fits = [&](const Table::Row& row) {
            return row.Int("shape") == emblem.Shape && row.Int("rank") == emblem.Rank;
        };
        const auto old = std::ranges::find_if(
            options, [&](const Table::Row& row) { return fits(row) && row.Int("place") == emblem.Option; });
        if (emblem.Option == 0 || old == options.end()) return;
        for (const Table::Row& row : world.ClientTable("ChangeJobInfo").Rows()) {
            const List<int> members = row.Ints("of each class");
            if (row.Int("kind") != ChangeOf::Emblems || !members.Contains(old->Int("stat"))) continue;
            const auto like = std::ranges::find_if(options, [&](const Table::Row& other) {
                return fits(other) && other.Int("stat") == members[job - 1] && other.Int("value") == old->Int("value");
            });
            if (like == options.end()) return;
            emblem.Option = like->Int("place");
            return item.SetEmblem(slot, emblem);
        }
    }

    const World& world;
    int job;
    std::set<int> exchanged; // skills that the player gets back as books
};

bool IsNaked(const Hero& hero) {
    for (const auto& set : hero.Worn)
        for (uint64_t item : set)
            if (item != 0) return false;
    return true;
}

bool MayChange(const World& world, const Hero& hero, const OwnedItem* ticket, const CP_CHANGE_JOB& request) {
    const int job = request._i32ChangeJobCode, gender = request._i32ChangeGender;
    const bool hasTicket = ticket && world.Items.at(ticket->Index).Is(ItemDetailType::JobChanger);
    return hasTicket && world.Jobs.contains(job) && job != hero.Job && (gender == 0 || gender == 1) && IsNaked(hero);
}

// Exchanges everything that the player wants to keep, until something can't be exchanged. Returns the result code.
int TurnAll(GameServer& server, Change& change, const CP_CHANGE_JOB& request) {
    if (!change.TurnBooks(request) || !change.TurnHeld(ChangeOf::Transforms, ChangeTransform, request._stAvatarList) ||
        !change.TurnHeld(ChangeOf::Guardians, ChangeGuardian, request._stSinsuList) ||
        !change.TurnHeld(ChangeOf::Tablets, ChangeTablet, request._stMapaeList))
        return ENUM_ALL_ERROR_FAILED;
    for (const stChangeItem& item : request._stItemList)
        if (item._i64OriginUnique != 0 && !change.TurnItem(item)) return ENUM_ALL_ERROR_FAILED;
    for (const stChangeSkill& skill : request._stSkillList) {
        if (skill._i32OriginIndex == 0) continue;
        const int result = change.TurnSkill(skill, server.accounts, server.Clock());
        if (result != SUCCESS) return result;
    }
    return SUCCESS;
}

int Answer(GameServer& server, Session& session, const CP_CHANGE_JOB& request) {
    Hero& hero = *session.Playing->Self;
    const OwnedItem* ticket = FreeStack(hero, request._i64UseItemUnique);
    if (!MayChange(server.world, hero, ticket, request)) return ENUM_ALL_ERROR_FAILED;

    Change change(server.world, hero, request._i32ChangeJobCode);
    if (const int result = TurnAll(server, change, request); result != SUCCESS) return result;
    const auto canPay = [&](const auto& price) { return CountFree(hero, price.first) >= price.second; };
    if (!std::ranges::all_of(change.Price, canPay)) return ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL;

    change.Finish(request._i32ChangeGender);
    hero = std::move(change.Changed);
    HandIn(*session.Playing, request._i64UseItemUnique, 1);
    for (const auto& [item, count] : change.Price) Spend(*session.Playing, item, count);
    return SUCCESS;
}

void ChangeClass(GameServer& server, Session& session, const CP_CHANGE_JOB& request) {
    SP_CHANGE_JOB answer;
    answer._i32Type = request._i32Type;
    session.Send(answer, Answer(server, session, request));
}

const Answers<ChangeClass> changes(Stage::Playing);
} // namespace

} // namespace Server
