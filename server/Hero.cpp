/*
 * Manages what a character carries, wears and has learned, and turns it into the records that
 * clients get and the JSON that is saved. Things live in Items, while the sets in Worn hold just
 * their Unique numbers, with 0 for an empty place, so a thing that leaves the bag must leave the
 * sets too. Look, Dress, Choice and OwnRecord build their records from this state without changing
 * it. Write and Read go through the same parts by EachPart, which keeps the names in the saved
 * text the same both ways.
 */
#include "server/Hero.h"

#include "engine/TextTools.h"
#include "game/Settings.h"
#include "protocol/Combat.h"
#include "protocol/ItemRights.h"
#include "protocol/MostCarried.h"
#include "protocol/PackedDetails.h"
#include "protocol/SeenClothes.h"
#include "protocol/WearTerms.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Items.h"
#include "server/Accounts.h"
#include "server/StartSettings.h"
#include "server/clans/Clan.h"
#include "server/growth/Bonuses.h"
#include "server/growth/Callings.h"
#include "server/growth/SkillState.h"

#include <span>

namespace Server {

OwnedItem* Hero::Find(uint64_t unique) {
    return Items.Find([&](const OwnedItem& item) { return item.Unique == unique; });
}

// Builds the item completely before Carry decides whether there is room, so an empty result means
// that nothing came into the bag.
std::optional<List<int>> Hero::Take(const ItemKind& kind, int count, Accounts& numbers, uint32_t now, bool isBound) {
    OwnedItem item{numbers.NumberForItem(), kind.Index, count};
    item.Options = kind.Born;
    item.IsBound = isBound;
    // what is worn has a socket for each rank, up to three; toshi have one from the second rank on, for their ring work
    const int ofToshi = kind.Rank > 1 ? 1 : 0;
    // A worn thing of rank 5 gets 3 sockets and one of rank 2 gets 2, while toshi of rank 5 get 1
    // and those of rank 1 none.
    if (kind.IsWorn) item.Sockets = kind.Is(ItemDetailType::TOSHI) ? ofToshi : std::min(kind.Rank, 3);
    // Kinds without a time limit keep the EndsAt that a new item starts with.
    if (kind.Seconds > 0) item.EndsAt = now + static_cast<uint32_t>(kind.Seconds);
    return Carry(item, kind, numbers);
}

int Hero::CountOf(int kind) const {
    int count = 0;
    for (const OwnedItem& item : Items)
        if (item.Index == kind) count += item.Count;
    return count;
}

void Hero::Remove(uint64_t unique) {
    Items.RemoveAll([&](const OwnedItem& item) { return item.Unique == unique; });
    // Every set is searched, not just the one in use; a number left behind would make IsInAnySet
    // true for a thing that is gone.
    for (auto& set : Worn) std::replace(set.begin(), set.end(), unique, uint64_t{0});
}

bool Hero::IsWearing(uint64_t unique) const {
    const auto& set = Worn[static_cast<size_t>(Set)];
    // 0 marks an empty place, so without the first test a search for 0 would succeed in any set
    // that isn't full.
    return unique != 0 && std::find(set.begin(), set.end(), unique) != set.end();
}

bool Hero::IsInAnySet(uint64_t unique) const {
    return unique != 0 &&
           std::ranges::any_of(Worn, [&](const auto& set) { return std::ranges::find(set, unique) != set.end(); });
}

bool Hero::CanWear(const ItemKind& kind) const {
    return kind.IsWorn && !WhyNotWear({.IsForClass = kind.IsFor(Job), .Level = Level, .LeastLevel = kind.Level});
}
KeptBy Hero::WhatKeeps(const OwnedItem& item) const {
    // A thing in a set that isn't worn now counts as worn as well, so IsSpare is false for it and
    // it can't be sold out of that set.
    return ::WhatKeeps({.IsLocked = item.IsLocked, .IsWorn = IsInAnySet(item.Unique)});
}
bool Hero::IsSpare(const OwnedItem& item) const {
    return WhatKeeps(item) == KeptBy::Nothing;
}

int64_t Hero::Load(const World& world) const {
    int64_t sum = 0;
    // Widened before the multiplication, so that a heavy kind in a large pile can't overflow an
    // int.
    for (const OwnedItem& item : Items) sum += int64_t{world.Items.at(item.Index).Weight} * item.Count;
    return sum;
}

int64_t Hero::MostLoad(const World& world) const {
    return MostWeight(LoadOfStats(world), Places);
}
int Hero::LoadOfStats(const World& world) const {
    return BaseLoad + Bonuses(*this, world).Of(Item_Option::ITO_ADD_MASS);
}

int Hero::MostToCarry(const World& world, const ItemKind& kind, int64_t beside) const {
    // With a limit of 5000, a load of 4200 and 300 beside, 500 is free; with 900 beside it would
    // be -100, and the answer 0.
    const int64_t free = MostLoad(world) - Load(world) - beside;
    return free < 0 ? 0 : MostMore({.FreeWeight = free, .Weight = kind.Weight}); // then not even what weighs nothing
}

int Hero::SkillLevel(int skill) const {
    auto found = Skills.find(skill);
    return found == Skills.end() ? 0 : found->second;
}
void Hero::ClearQuickSlots() {
    for (QuickSlot& slot : QuickSlots)
        if (slot.Type == SlotContent::Skill && SkillLevel(slot.Index) == 0) slot = {};
    for (SkillBar::Place& place : Of<SkillBar>().Places)
        if (SkillLevel(place.Skill) == 0) place = {};
}
void Hero::BeginSkills(const World& world) {
    const std::span beside = std::span(QuickSlots).subspan(CommonBar::FirstBesideAttack, CommonBar::BesideAttack);
    for (int skill : world.FirstSkillsOf(Job)) {
        // A skill that is already known keeps its level and gets no second slot, so calling this
        // again does no harm.
        if (!Skills.try_emplace(skill, 1).second) continue;
        // Type 0 is what an untouched or cleared slot has, so this finds the first empty one.
        const auto free = std::ranges::find(beside, 0, &QuickSlot::Type);
        // With no empty slot left the skill is still learned, just not placed. The 0 is the item
        // number, which skills don't have, and true switches on IsAuto.
        if (free != beside.end()) *free = {SlotContent::Skill, skill, 0, true};
    }
}

bool Hero::CanLearn(const World& world, int skill) const {
    auto found = world.Skills.find(skill);
    // The test against the end must come first, since the last one reads the entry that was found.
    return found != world.Skills.end() && SkillLevel(skill) == 0 && found->second.IsFor(Job);
}

void Growth::Gain::Add(int stat, int value) {
    // A stat of 0 or less stands for no stat and is skipped. Values for the same stat add up: 5
    // and then 3 give 8.
    if (stat > 0) Stats[stat] += value;
}
void Growth::Gain::Add(const List<std::pair<int, int>>& values) {
    for (const auto& [stat, value] : values) Add(stat, value);
}
void Growth::Gain::Add(const Table::Row& row, Table::Column first, int count) {
    // Stat and value lie side by side, hence the step of 2: from column 10 on, a count of 2 reads
    // 10 with 11 and 12 with 13.
    for (int i = 0, column = row.Place(first); i < count; i++, column += 2) Add(row.Int(column), row.Int(column + 1));
}

bool Hero::HasSet(const SettingField& setting) const {
    const List<uint32_t>& words = Settings.Empty() ? StartSettings() : Settings;
    // The shift comes before the mask: with First at 5, a word of 32 gives 1 and a word of 31
    // gives 0. Word must lie within the list in use.
    return (words[setting.Word] >> setting.First & 1) != 0;
}

PC_Info_New Hero::Look() const {
    namespace Detail = PersonDetail;
    using Setting = ::Settings; // the player decides what others see
    PC_Info_New look;
    look.name = Name;
    look.dwDetail = Detail::Gender.Of(Gender) | Detail::Job.Of(Job) | Detail::Grade.Of(GradeOf(*this)) |
                    Detail::Title.Of(TitleOf(*this)) |
                    Detail::HidesTransform.Of(HasSet(Setting::Convenience_TransformSetting)) |
                    Detail::HidesGuardian.Of(HasSet(Setting::Convenience_SuhoSetting));
    look.dwDetail2 = Detail::Body.Of(BodyOf(*this));
    // The flag is kept with the character but the clan isn't, so the flag shows only while there
    // is a clan to go with it.
    look.dwDetail4 = Detail::HasFlag.Of(HasFlag && OwnClan) |
                     Detail::HidesAwakening.Of(HasSet(Setting::Convenience_AwakeningSetting));
    look._Character_Info = {Hp, Mp};
    if (OwnClan) look._Munpa_Info = OwnClan->RecordFor(Unique);
    return look;
}

Clothes Hero::Dress() const {
    Clothes clothes;
    // The loop below writes to clothes by the index of a seen place, so there must be at least as
    // many entries as such places.
    static_assert(SeenPlaces.size() <= std::tuple_size_v<Clothes>);
    const auto& worn = Worn[static_cast<size_t>(Set)];
    const auto seen = SeenClothes([&](ItemEquipPos_New place) { return worn[static_cast<size_t>(place)]; });
    // Worn knows only numbers, so the kind and step come from the bag. Places without a matching
    // item stay at 0.
    for (const OwnedItem& item : Items)
        for (size_t i = 0; i < seen.size(); ++i)
            if (seen[i] == item.Unique) clothes[i] = {item.Index, item.Step};
    return clothes;
}

CharSelect Hero::Choice() const {
    CharSelect choice;
    choice.charunique = Unique;
    choice.charJob = Job;
    choice.charLv = Level;
    choice.charGender = Gender;
    choice.name = Name;
    if (OwnClan) choice.gName = OwnClan->Name;
    choice.uDeleteTime = RemovedAt;
    choice.pcIndex = BodyOfJob(Job, Gender); // whatever the story has made of him
    choice.uMakeTime = MadeAt;
    choice.uSaveTime = SavedAt;
    choice.uMapID = Map;
    choice.uPos = At.Packed();
    choice.iMainQuestIndex = Story.Index;
    return choice;
}

SP_MyCharacterInfo_New Hero::OwnRecord(const World& world, uint32_t fieldId, uint32_t now) const {
    SP_MyCharacterInfo_New record;
    record.dwFieldUnique = fieldId;
    record.dwCharacterUnique = Unique;
    record.expPoint = Exp;
    for (int i = 0; i < Items.Count(); i++) record.ItemLiveData[i] = Items[i].Record();
    record.InvenCnt = Places;
    // The sets lie one after another in a flat list: if a set had 20 positions, entry 45 would be
    // position 5 of set 2.
    for (int i = 0; i < Sets * Positions; i++)
        record.u64ItemUnique[i] = Worn[static_cast<size_t>(i / Positions)][static_cast<size_t>(i % Positions)];
    record.balanceInfo = Balance(world);
    record.money = Money;
    record.applyingItemSet = Set;
    record.level = Level;
    record._PC_Info = Look();
    for (size_t i = 0; i < QuickSlots.size(); i++) {
        const QuickSlot& slot = QuickSlots[i];
        record.myQuickSlot[static_cast<int64_t>(i)] = {slot.Item, slot.IsAuto, slot.Index, slot.Type};
    }
    // Counts the entries, since skill numbers have gaps; the records follow each other in
    // ascending order of skill.
    int place = 0;
    for (const auto& [skill, level] : Skills) {
        const auto trained = Trained.find(skill);
        // A skill that was never trained is told as stage 0 without experience.
        const TrainedStage stage = trained == Trained.end() ? TrainedStage() : trained->second;
        record.Skills[place++] = {OwnDetail::Skill.Of(skill) | OwnDetail::SkillLevel.Of(level), stage.Number,
                                  static_cast<uint32_t>(stage.Exp)};
    }
    record.iPosionQuick[0] = HpPotion;
    record.iPosionQuick[1] = MpPotion;
    record.dwServerTimeStamp = now;
    record.iGroupServerID = 1;
    record._bHorseFlag = HasFlag && OwnClan;
    return record;
}

void Hero::GoHome() {
    if (HomeMap == 0) return;
    // Sets HomeMap to 0 in the same step, so a second call returns early and doesn't move the
    // character again.
    Map = std::exchange(HomeMap, 0);
    At = HomeAt;
}

bool Hero::LeadsClan() const {
    return OwnClan && OwnClan->Master().Unique == Unique;
}
bool Hero::HelpsToLead() const {
    const Clan::Member* own = OwnClan ? OwnClan->Find(Unique) : nullptr;
    // The leading colons pick the free function that judges a rank; without them the name would
    // mean this method. Without a clan, or when the clan doesn't list the character, the answer is
    // false.
    return own && ::HelpsToLead(MunpaMemberClass{own->Rank});
}
bool Hero::MayInClan(ClanRight right) const {
    const Clan::Member* own = OwnClan ? OwnClan->Find(Unique) : nullptr;
    return own && ::MayInClan(MunpaMemberClass{own->Rank}, right);
}

void Hero::BeginDay(uint32_t day) {
    features.BeginDay(day);
    // States shared by the account live outside of features and have to be told separately; a
    // character without a player has none.
    if (ofAccount) ofAccount->BeginDay(day);
}
void Hero::SignIn() {
    features.SignIn();
    if (ofAccount) ofAccount->SignIn();
}

// Calls `call` with the name of each part of a character, and with the part itself.
template <typename Character, typename Call>
static void EachPart(Character& hero, Call call) {
    // The type_identity argument carries just the type of a part, so no part has to be made or
    // copied to name it.
    const auto part = [&]<typename Part>(std::type_identity<Part>) {
        using Own = std::conditional_t<std::is_const_v<Character>, const Part, Part>;
        // Own is const when the character is, so Write gets parts to read and Read gets the real
        // ones to fill.
        call(Fields::Name<Part>(), static_cast<Own&>(hero));
    };
    part(std::type_identity<Person>());
    part(std::type_identity<Growth>());
    part(std::type_identity<Belongings>());
    part(std::type_identity<Deeds>());
    part(std::type_identity<Company>());
}
void Hero::Write(std::string& to) const {
    to += '{';
    EachPart(*this, [&](std::string_view name, const auto& part) {
        to += fmt::format("\"{}\":", name);
        Keeping::Write(to, part);
        to += ',';
    });
    // Each part before this ends with a comma, so something must follow them; Features closes the
    // list without one.
    to += "\"Features\":";
    features.Write(to);
    to += '}';
}
void Hero::Read(const Json& from) {
    EachPart(*this, [&](std::string_view name, auto& part) { Keeping::Read(from[name], part); });
    // The key must stay the same as in Write. What is kept for the whole account is neither
    // written nor read here.
    features.Read(from["Features"]);
}

} // namespace Server
