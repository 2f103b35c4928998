// Whatever the server knows of players is saved and loaded again. These tests fill every field that a record has, also
// fields that are added later.
#include "MakeHero.h"
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "engine/Files.h"
#include "server/Feature.h"
#include "server/castles/Armies.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Declaration.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPointsHeld.h"
#include "server/dungeons/TrainingCentres.h"
#include "server/quests/Quests.h"
#include "server/shops/HuntingTokens.h"
#include "server/shops/Market.h"

#include <gtest/gtest.h>

using namespace Server;

namespace {
// Gives each field a value that a new record doesn't have.
template <typename T>
void Fill(T& value, int& next) {
    using Keeping::Form;
    // The form is known at compile time, so just the fitting branch is compiled. A type that fits
    // none is left as it was, without an error here; ExpectKept then finds its field unchanged.
    constexpr Form form = Keeping::FormOf<T>();
    // Comes before the numbers, because a cast of 1001 to bool gives true, which would change
    // nothing in a field that starts as true.
    if constexpr (std::is_same_v<T, bool>) {
        value = !value;
    } else if constexpr (form == Form::Number) {
        // Counting on gives neighbouring fields different values, so a mix-up shows in the text.
        // Narrow types keep the low bits: one unsigned byte takes 1001 as 233.
        value = static_cast<T>(++next);
    } else if constexpr (form == Form::Text) {
        // Quotes, a line break and Korean letters are in it, so that escaping is tried as well.
        value = fmt::format("글 \"{}\"\n", ++next);
    } else if constexpr (form == Form::Record) {
        // Sets all bytes of the record to the low byte of the counter, for example 0xE9 for 1001.
        std::memset(static_cast<void*>(&value), ++next, sizeof value);
    } else if constexpr (form == Form::Pointer) {
        // A pointer may be null in a new record, so it gets an object of its own before that is
        // filled.
        value = std::make_shared<std::remove_cvref_t<decltype(*value)>>();
        Fill(*value, next);
    } else if constexpr (form == Form::Pair) {
        Fill(value.first, next);
        Fill(value.second, next);
    } else if constexpr (form == Form::Items && Keeping::Grows<T>()) {
        // One item is enough to tell the list from an empty one. Lists of a fixed length have
        // their items already, and the next branch fills those in place.
        Keeping::AddItem(value, [&](auto& item) { Fill(item, next); });
    } else if constexpr (form == Form::Items) {
        for (auto& item : value) Fill(item, next);
    } else if constexpr (std::is_aggregate_v<T>) { // a struct of the server
        // Goes down into nested structs by calling Fill for each field. Fields that count as
        // forgotten keep their first value.
        Fields::Each(value, [&](std::string_view, auto& field) {
            if constexpr (!Keeping::IsForgotten<decltype(field)>) Fill(field, next);
        });
    }
}

template <typename T>
void ExpectKept() {
    SCOPED_TRACE(Fields::Name<T>());
    T before{}, after{};
    int next = 1000;
    Fill(before, next);
    std::string written, again, fresh;
    // Has to be written before Read changes after, as this text shows what a new record looks
    // like.
    Keeping::Write(fresh, after);
    Keeping::Write(written, before);
    const Json read = Json::Parse(written);
    Keeping::Read(read, after);
    Keeping::Write(again, after);
    // Compares texts instead of records, so the types need no operator for equality. A field that
    // Write puts out but Read passes over keeps its first value in after, and the texts differ.
    EXPECT_EQ(again, written);
    // No field has the value of a new record any more.
    const Json first = Json::Parse(fresh);
    // Looks at the outermost names only. A nested field that Fill left alone goes unnoticed when
    // another one beside it has changed.
    for (const std::string& name : read.Names()) EXPECT_NE(first[name].Write(), read[name].Write()) << name;
}
} // namespace

// Another kind of record has to be added to this list by hand; new fields of these are found
// without that.
TEST(Keeping, KeepsEveryField) {
    ExpectKept<Person>();
    ExpectKept<Growth>();
    ExpectKept<Belongings>();
    ExpectKept<Deeds>();
    ExpectKept<Company>();
    ExpectKept<Clan>();
    ExpectKept<Trades>();
}

namespace {
// Says nothing of how long it is kept, and is expected to outlast both saving and the change of
// day.
struct Kites {
    int Count = 2;
    std::map<std::string, std::array<int, 2>> Strings;
};
struct Errands {
    static constexpr Lasts Kept = Lasts::Today;
    int Done = 0;
};
struct Glance {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    int At = 0;
};
// Those of them that are saved. They belong to no player, so they don't stand in saved.json.
constexpr const char* SavedHereOnly[]{"Kites", "Errands", "FamilyChest"};
} // namespace

TEST(Keeping, KeepsWhatFeaturesHaveAsLongAsTheySay) {
    Features before;
    before.BeginDay(7);
    before.Of<Kites>() = {5, {{"바람", {3, 4}}}};
    before.Of<Errands>().Done = 1;
    before.Of<Glance>().At = 1;
    // Saves and loads once, through text, as a restart of the server would.
    const auto pass = [](const Features& from) {
        std::string text;
        from.Write(text);
        Features to;
        to.Read(Json::Parse(text));
        return to;
    };
    // The first pass reads and writes everything without asking for any of it, and must keep it all the same.
    Features after = pass(pass(before));
    // The same day as before, so what is kept for today must still be there. Glance is back at 0
    // because it wasn't saved.
    after.BeginDay(7);
    EXPECT_EQ(after.Of<Kites>().Count, 5);
    EXPECT_EQ(after.Of<Kites>().Strings.at("바람")[1], 4);
    EXPECT_EQ(after.Of<Errands>().Done, 1);
    EXPECT_EQ(after.Of<Glance>().At, 0);
    Features tomorrow = pass(after);
    // A new day clears Errands but leaves Kites at 5.
    tomorrow.BeginDay(8);
    EXPECT_EQ(tomorrow.Of<Kites>().Count, 5);
    EXPECT_EQ(tomorrow.Of<Errands>().Done, 0);
}

// Compares the names in what was saved with those under which it is saved now.
static void ExpectSameNames(const std::string& where, const Json& saved, const Json& now) {
    // Goes down name by name and builds up the path, such as saved.Clan.Missions, for the message.
    // A name that is gone isn't followed further.
    for (const std::string& name : saved.Names())
        if (now.Has(name))
            ExpectSameNames(where + "." + name, saved[name], now[name]);
        else
            ADD_FAILURE() << where << "." << name
                          << " isn't read any more, so players lose what it held: rename it with a "
                          << "ReadOlder (server/Keeping.h), and then here in saved.json";
    // The other direction: without it, a new field would stay out of the file, and a later
    // renaming of it would go unnoticed.
    for (const std::string& name : now.Names())
        EXPECT_TRUE(saved.Has(name)) << where << "." << name << " is new: add it to tests/server/saved.json";
    // Items of a list are compared by position and share the path of the list, so the message
    // doesn't say which item it was.
    for (int i = 0; saved.IsArray() && i < saved.Count(); i++) ExpectSameNames(where, saved[i], now[i]);
}
// The file has every name that is saved, with some values from a played game.
TEST(Keeping, ReadsEveryNameThatPlayersHave) {
    // The path is relative, so the tests must run in the folder that contains tests.
    const Json saved = Json::Parse(*Files::Read("tests/server/saved.json"));
    std::map<std::string_view, Keeping::Saver> savers = Keeping::SavedFeatures();
    for (const char* ofTests : SavedHereOnly) savers.erase(ofTests);
    // These two aren't features, so they aren't among the savers and are added by hand.
    savers["Account"] = Keeping::SaveAgain<Account>;
    savers["Clan"] = Keeping::SaveAgain<Clan>;
    std::vector<std::pair<std::string, Json>> now;
    // Each part is read into a record and written again. What reading ignores is therefore missing
    // in now, and what the record has in addition appears there.
    for (const auto& [name, saveAgain] : savers) now.emplace_back(name, Json::Parse(saveAgain(saved[name])));
    ExpectSameNames("saved", saved, Json::Object(now));
}

TEST(Keeping, WhatPointsToNothingStillDoesSo) {
    std::string written;
    Keeping::Write(written, std::shared_ptr<Kites>());
    std::shared_ptr<Kites> read;
    // Read must not make an object here; a default Kites in place of null would be a different
    // state.
    Keeping::Read(Json::Parse(written), read);
    EXPECT_FALSE(read);
}

TEST(Keeping, WhatOlderServersHaveSavedOfClansGoesOn) {
    constexpr Clan::Raid Called{.Boss = 3, .Difficulty = 2};
    Clan clan;
    // The key [3,2] of a raid is boss 3 at difficulty 2. The flags of the mission say that it was
    // taken but neither done nor paid, so it must come back open.
    Keeping::Read(Json::Parse(R"({"Missions":[{"Quest":5,"IsTaken":1,"IsDone":0,"IsPaid":0}],
                                  "Raids":{"Called":[[[3,2],9000]]}, "Today":70, "Bids":[[3,50]], "Won":[[1,60]]})"),
                  clan);
    EXPECT_TRUE(clan.Missions[0].IsOpen());
    EXPECT_FALSE(clan.Missions[0].IsDone());
    EXPECT_TRUE(clan.Raids.Called.contains(Called));
    // Bids belonged to the day in Today, and Won to the day before. So [3,50] is found on day 70
    // and [1,60] on day 69.
    EXPECT_EQ(std::pair(clan.BidsOn(70).at(3).Coins, clan.BidsOn(69).at(1).Coins), std::pair(int64_t{50}, int64_t{60}));
}

TEST(Keeping, WhatOlderServersHaveSavedInOtherFieldsGoesOn) {
    // Takes a new record by value and reads the old text into it, so what the text doesn't name
    // keeps its first value.
    const auto read = [](auto value, const char* saved) {
        Keeping::Read(Json::Parse(saved), value);
        return value;
    };
    // Two old flags become one state here, so both a won and a lost visit are tried.
    EXPECT_TRUE(read(Visit(), R"({"IsOver":1,"IsWon":1})").IsWon());
    const Visit lost = read(Visit(), R"({"IsOver":1,"IsWon":0})");
    EXPECT_TRUE(lost.IsOver() && !lost.IsWon());
    const Visit counted = read(Visit(), R"({"Kills":7,"EndsAt":9000,"CountedUntil":5})");
    EXPECT_EQ(std::pair(counted.Progress, counted.CountedUntilSecond), std::pair(7, int64_t{5}));
    EXPECT_TRUE(read(Siege(), R"({"DeclaredAt":9000,"IsFought":1})").Wants());
    // Old names go to new places: DaysOver is now counted in Daily, and Gold is found as Rubies in
    // Earned.
    const Siege held = read(Siege(), R"({"DeclaredAt":9000,"IsUndecided":0,"Defences":2,"DaysOver":1,"Gold":70})");
    EXPECT_TRUE(held.Holds());
    EXPECT_EQ(std::pair(held.Defences, held.Daily.Counted), std::pair(2, 1u));
    EXPECT_EQ(held.Earned.Rubies, 70);
    EXPECT_EQ(read(DailyAttacks(), R"({"First":9000,"Over":3})").Counted, 3u);
    const auto point = read(StrongPoints::Point(), R"({"Clan":1,"Since":9000,"Battles":3,"Rubies":70})");
    EXPECT_EQ(point.Daily.Counted, 3u);
    // Only Since was saved, so the time of the first daily battle is worked out from it and must
    // lie more than a day later.
    EXPECT_GT(point.Daily.First, 9000 + Days::Day);
    EXPECT_EQ(point.Earned.Rubies, 70);
    EXPECT_EQ(read(StrongPoints::StrongPointClaim(), R"({"Castle":2,"Coins":80,"Rubies":70})").Paid.Rubies, 70);
    EXPECT_EQ(read(Army(), R"({"RaisedAt":9000,"Diamonds":70,"Coins":80})").Bounty.Rubies, 70);
    EXPECT_TRUE(read(Castles::Holding(), R"({"HasWon":1,"HasLost":0})").IsHeld());
    EXPECT_EQ(read(Centre(), R"({"IsOwned":1,"IsForLeaders":1})").Owner, CentreOwner::OwnClan);
    // Old amounts are turned into whole units of 3600: 7200 gives 2, and 3600 gives 1.
    const Centre trainedIn = read(Centre(), R"({"Exp":7200,"Upkeep":3600})");
    EXPECT_EQ(std::pair(trainedIn.Trained, trainedIn.TrainedSinceAuction), std::pair(2u, 1u));
    EXPECT_EQ(read(Training(), R"({"Centres":[[3,{"Grade":7}]]})").OfLedClan.at(3).Grade, 7);
    constexpr int StrongPoint = 3; // the last one in the list
    // The place in the old list becomes the key, so the fourth entry is found under 3.
    const auto works = read(CastleWorks(), R"({"Castles":[{},{},{},{"Defenders":[7]}]})");
    EXPECT_EQ(works.ByCastle.at(StrongPoint).Defenders[0], 7);
    // For an item with one socket, the old Stones held the work of a ring. With three sockets, as
    // below, the same field still means stones and must give no ring work.
    EXPECT_EQ(read(OwnedItem(), R"({"Sockets":1,"Stones":516})").RingWork.Number, 4);
    uint32_t stones = 0;
    SocketStone{.Number = 2, .Strength = 3}.PutInto(stones, 1);
    // Doubled braces come out of fmt as single ones.
    const OwnedItem armour = read(OwnedItem(), fmt::format(R"({{"Sockets":3,"Stones":{}}})", stones).c_str());
    EXPECT_EQ(std::pair(armour.StoneIn(1).Strength, armour.RingWork.Number), std::pair(3, 0));
    EXPECT_TRUE(read(MarketBan(), R"({"IsForGood":1,"EndsAt":0,"Reason":""})").Given.IsForGood);
    EXPECT_EQ(read(HuntingTokens(), R"({"Held":70,"HeldOfSunset":0})").HeldOfClouds, 70);
    // What Value means depends on the kind: here it is an amount, while for kind 5 below it is the
    // index of the thing. There the outer Count of 3 wins over the 1 inside Thing, and From makes
    // it bound.
    EXPECT_EQ(read(Gift(), R"({"Kind":0,"Value":2500,"Count":0,"Thing":{"Count":1},"From":0})").Amount, 2500);
    const Gift things = read(Gift(), R"({"Kind":5,"Value":70,"Count":3,"Thing":{"Count":1},"From":2})");
    EXPECT_EQ(std::tuple(things.Thing.Index, things.Thing.Count, things.IsBound()), std::tuple(70, 3, true));
    std::array<stGemEquipSlot, 3> pages;
    pages[1]._i64EquipUnique[2] = 70;
    // Write appends to the text, so the name can stand before it and the closing brace is added
    // afterwards.
    std::string gems = "{\"GemPages\":";
    Keeping::Write(gems, pages);
    EXPECT_EQ(read(Belongings(), (gems + "}").c_str()).MountedGems[1][2], 70);
}

TEST(Keeping, WhatOlderServersHaveLeftOfADayGoesOn) {
    const auto saveAgain = [](std::string_view feature, const char* saved) {
        return Keeping::SavedFeatures().at(feature)(Json::Parse(saved));
    };
    // What was left becomes what was used, by subtraction from the day's limit: 28800 - 28000 =
    // 800. One bet left of three likewise gives 2 used.
    EXPECT_EQ(saveAgain("AwayToday", R"({"Left":28000})"), R"({"Used":800})");
    EXPECT_EQ(saveAgain("FreeRestores", R"({"Left":0})"), R"({"Used":1})");
    EXPECT_EQ(saveAgain("FreeTraining", R"({"Hours":5})"), R"({"Used":1})");
    EXPECT_EQ(saveAgain("Bets", R"({"Tries":1})"), R"({"Used":2})");
}

TEST(Keeping, WhatOlderServersHaveSavedOfSlotsStaysWithItsFire) {
    constexpr int SlotsOfFire = 24;
    std::string saved = R"({"Refined":[5)";
    for (int i = 1; i < SlotsOfFire; i++) saved += ",0";
    // The old list was flat, with 24 numbers for each fire. The 5 at position 0 belongs to the
    // first fire, and the 7 at position 24 is the first slot of the second.
    const std::string now = Keeping::SavedFeatures().at("Fires")(Json::Parse(saved + ",7]}"));
    const Json slots = Json::Parse(now)["Slots"];
    EXPECT_EQ(std::pair(slots[0][0].Int(), slots[1][0].Int()), std::pair(5, 7));
}

TEST(Keeping, ADamagedAccountTakesNoOtherAlong) {
    const World& world = TheWorld();
    TemporaryFolder folder;
    const std::string path = folder.Path() + "/accounts";
    List<std::string> said;
    const auto open = [&] { return Accounts(world, path, [&](const std::string& line) { said.Add(line); }); };
    uint32_t last = 0;
    {
        Accounts accounts = open();
        for (const char* name : {"one", "two", "three"}) last = MakeHero(accounts, name)->Unique;
        accounts.Save();
    }
    std::string text = *Files::Read(path);
    const std::string damaged = "\"Name\":\"three\",";
    // Two stray braces spoil the account called three, and the cut below spoils another one, so
    // one of the three stays readable.
    text.insert(text.find(damaged) + damaged.size(), "}}");
    text.resize(text.rfind(',')); // the last line ends too soon
    ASSERT_TRUE(Files::Write(path, text));
    Accounts accounts = open();
    ASSERT_EQ(accounts.ByName().size(), 1u);
    EXPECT_EQ(accounts.ByName().begin()->second.Heroes.Count(), 1);
    // Two accounts were damaged, but one message covers both.
    ASSERT_EQ(said.Count(), 1);
    std::string aside; // the only other file in the folder
    for (const auto& file : std::filesystem::directory_iterator(folder.Path()))
        if (file.path() != path) aside = file.path().string();
    ASSERT_FALSE(aside.empty());
    EXPECT_NE(Files::Read(aside)->find(damaged), std::string::npos);
    EXPECT_NE(said[0].find(aside), std::string::npos) << "the log says where it lies";
    // The highest number may belong to an account that couldn't be read. It must not be given to a
    // new character all the same.
    EXPECT_GT(MakeHero(accounts, "four")->Unique, last) << "numbers are given once";
}

TEST(Keeping, ACharacterWhoseClassIsMissingInTheTablesIsCopiedAside) {
    constexpr int Missing = 99;
    TemporaryFolder folder;
    int said = 0;
    const auto open = [&] {
        return Accounts(TheWorld(), folder.Path() + "/accounts", [&](const std::string&) { ++said; });
    };
    {
        Accounts accounts = open();
        MakeHero(accounts, "one")->Job = Missing;
        accounts.Save();
    }
    // The character is left out of the game, and the file in the folder beside accounts holds the
    // copy.
    EXPECT_TRUE(open().All().Empty());
    EXPECT_EQ(said, 1);
    namespace fs = std::filesystem;
    EXPECT_EQ(std::distance(fs::directory_iterator(folder.Path()), fs::directory_iterator()), 2);
}

TEST(Keeping, ThingsWaitWhileTheTablesLackTheirItem) {
    // Has a world of its own, because it takes items out of the tables, and the other tests share
    // TheWorld.
    World world("content", "server/world");
    TemporaryFolder folder;
    const auto open = [&] { return Accounts(world, folder.Path() + "/accounts", [](const std::string&) {}); };
    OwnedItem thing;
    {
        Accounts accounts = open();
        thing = MakeHero(accounts, "one")->Items[0];
        accounts.Save();
    }
    // The extracted node keeps the item's entry whole, so the same one can be put back later.
    auto retired = world.Items.extract(thing.Index);
    {
        Accounts accounts = open();
        const auto hero = accounts.All()[0];
        EXPECT_FALSE(hero->Find(thing.Unique) || hero->IsInAnySet(thing.Unique)) << "or he couldn't come into the game";
        // Saves while the item is missing. If this save dropped the waiting thing, the last check
        // couldn't find it.
        accounts.Save();
    }
    world.Items.insert(std::move(retired));
    Accounts accounts = open();
    EXPECT_TRUE(accounts.All()[0]->Find(thing.Unique));
}

TEST(Keeping, QuestsMissionsAndRequestsWaitWhileTheTablesLackThem) {
    constexpr int Story = 5, Done = 1001, Side = 1004, Special = 2002, Request = 105, NoMission = 12345;
    World world("content", "server/world");
    TemporaryFolder folder;
    const auto open = [&] { return Accounts(world, folder.Path() + "/accounts", [](const std::string&) {}); };
    {
        Accounts accounts = open();
        Hero& hero = *MakeHero(accounts, "one");
        EachSignIn::CallAll(hero, world);
        hero.Story = HeldQuest::Taken(Story);
        hero.DoneQuests = {Done};
        hero.SideQuests = {HeldQuest::Taken(Side)};
        hero.Special = HeldQuest::Taken(Special);
        hero.Requests[Request] = 3;
        hero.Missions[NoMission].Count = 1;
        accounts.Save();
    }
    std::map<int, QuestKind> quests;
    // Extracted nodes fit only into a map of the same type, which is why quests is declared like
    // the table.
    for (const int quest : {Story, Done, Side, Special}) quests.insert(world.Quests.extract(quest));
    auto request = world.Requests.extract(Request);
    {
        Accounts accounts = open();
        Hero& hero = *accounts.All()[0];
        EachSignIn::CallAll(hero, world);
        // The story can't wait like the others, so it moves on from 5 to 6.
        EXPECT_EQ(hero.Story.Index, Story + 1);
        EXPECT_NO_THROW(QuestsOf(hero, world)) << "or he couldn't come into the game";
        EXPECT_TRUE(hero.SideQuests.Empty() && hero.Special.Index == 0 && hero.Requests.empty());
        accounts.Save();
    }
    // Moves the quests back into the table, so that the next loading can return what waited.
    world.Quests.merge(quests);
    world.Requests.insert(std::move(request));
    Accounts accounts = open();
    const Hero& hero = *accounts.All()[0];
    EXPECT_TRUE(hero.DoneQuests.contains(Done));
    EXPECT_EQ(std::tuple(hero.SideQuests.Count(), hero.Special.Index, hero.Requests.at(Request)),
              std::tuple(1, Special, 3));
}

TEST(Keeping, AGemThatTheTablesLackLeavesItsPage) {
    constexpr int NoGem = 12345;
    constexpr int64_t Unique = 7;
    Accounts accounts(TheWorld(), "", [](const std::string&) {});
    Hero& hero = *MakeHero(accounts, "one");
    hero.Gems.Add({._i64Unique = Unique, ._i32Index = NoGem});
    hero.MountedGems[0][0] = Unique;
    // The gem is cleared at sign-in. Its number must leave the page along with the gem itself, or
    // the page would point to nothing; 0 marks an empty place.
    EachSignIn::CallAll(hero, TheWorld());
    EXPECT_TRUE(hero.Gems.Empty()) << "or he couldn't come into a map";
    EXPECT_EQ(hero.MountedGems[0][0], 0);
}

TEST(Keeping, WhoWasAboveTheLastLevelComesBackAtIt) {
    constexpr int Above = 20;
    const World& world = TheWorld();
    TemporaryFolder folder;
    const auto open = [&] { return Accounts(world, folder.Path() + "/accounts", [](const std::string&) {}); };
    {
        Accounts accounts = open();
        const auto hero = MakeHero(accounts, "one");
        hero->Level = world.MaxLevel() + Above;
        hero->Exp = 7;
        // Spends all points that such a level gives. Those of the 20 levels above the last one
        // must not survive, so the spending is undone and only the points up to the last level
        // come back.
        hero->Spent[0] = Hero::PointsPerLevel * (hero->Level - 1);
        accounts.Save();
    }
    Accounts accounts = open();
    const auto hero = accounts.All()[0];
    EXPECT_EQ(std::pair(hero->Level, hero->Exp), std::pair(world.MaxLevel(), int64_t{0}));
    EXPECT_EQ(hero->Points, Hero::PointsPerLevel * (world.MaxLevel() - 1)) << "to be spread anew";
    EXPECT_EQ(hero->Spent[0], 0);
}

TEST(Keeping, TechniquesThatWereKeptAmongTheBuffsAreStillTechniques) {
    const World& world = TheWorld();
    // Takes real numbers from the two tables, since loading has to tell techniques from buffs by
    // their index.
    const int technique = world.ClientTable("MunpaBuffInfo").Rows().First().Int("buff"),
              buff = world.ClientTable("BangpaBuffInfo").Rows().First().Int("index");
    TemporaryFolder folder;
    const auto open = [&] { return Accounts(world, folder.Path() + "/accounts", [](const std::string&) {}); };
    {
        Accounts accounts = open();
        const auto clan = std::make_shared<Clan>();
        clan->Unique = 1;
        clan->Members.Add({});
        // Puts both into Buffs, as older files have them. Loading must move the first to
        // Techniques and leave the second.
        clan->Buffs = {{.Index = technique}, {.Index = buff}};
        accounts.Clans.Add(clan);
        accounts.Save();
    }
    Accounts accounts = open();
    const Clan& clan = *accounts.Clans[0];
    ASSERT_EQ(std::pair(clan.Techniques.Count(), clan.Buffs.Count()), std::pair(1, 1));
    EXPECT_EQ(std::pair(clan.Techniques[0].Index, clan.Buffs[0].Index), std::pair(technique, buff));
}

namespace {
struct FamilyChest {
    static constexpr bool IsOfAccount = true;
    static constexpr Lasts Kept = Lasts::Today;
    int Robes = 0;
};
} // namespace

TEST(Keeping, AllCharactersOfAnAccountHaveTogetherWhatSaysSo) {
    TemporaryFolder folder;
    const auto open = [&] { return Accounts(TheWorld(), folder.Path() + "/accounts", [](const std::string&) {}); };
    {
        Accounts accounts = open();
        // The name one comes twice, so that account gets two characters, while two gets one and
        // shows that nothing is shared between accounts.
        for (const char* name : {"one", "one", "two"}) MakeHero(accounts, name)->BeginDay(7);
        accounts.Of("one").Heroes[0]->Of<FamilyChest>().Robes = 3;
        EXPECT_EQ(accounts.Of("one").Heroes[1]->Of<FamilyChest>().Robes, 3);
        accounts.Save();
    }
    Accounts accounts = open();
    Hero& other = *accounts.Of("one").Heroes[1];
    EXPECT_EQ(other.Of<FamilyChest>().Robes, 3);
    EXPECT_EQ(accounts.Of("two").Heroes[0]->Of<FamilyChest>().Robes, 0);
    // A new day for one character must clear the shared chest for the other as well.
    other.BeginDay(8);
    EXPECT_EQ(accounts.Of("one").Heroes[0]->Of<FamilyChest>().Robes, 0);
}

TEST(Keeping, SaysWhenNothingIsSaved) {
    const World& world = TheWorld();
    TemporaryFolder folder;
    // A file in the place of the folder, so that nothing can be saved there.
    ASSERT_TRUE(Files::Write(folder.Path() + "/full", ""));
    List<std::string> said;
    Accounts accounts(world, folder.Path() + "/full/accounts", [&](const std::string& line) { said.Add(line); });
    // The second account gives the second Save something new to write, so both fail, yet only the
    // first may be reported.
    for (const char* name : {"one", "two"}) {
        accounts.Of(name);
        accounts.Save();
    }
    EXPECT_EQ(said.Count(), 1) << "not every second";
}
