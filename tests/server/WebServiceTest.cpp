// What the web service answers before the game begins: versions, packs, accounts and marks of clans.
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "net/ScramblerKey.h"
#include "protocol/Limits.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/WebAnswers.h"
#include "server/Days.h"
#include "server/Hero.h"
#include "server/StandIn.h"
#include "server/field/FightBook.h"
#include "server/social/WebRankings.h"

#include "TemporaryFolder.h"
#include "Wanderer.h"

#include <gtest/gtest.h>

using Server::Faults;

namespace {
// Each test gets its own server on an empty folder and talks to it over HTTP. Tests usually ask
// Version first, because its answer holds the addresses for signing in, short messages and clan
// marks, and then Post to these. Add changes how the running server answers from then on, so the
// order of the steps within a test matters.
class WebServiceTest : public testing::Test {
protected:
    // A Wanderer signs in as test1 unless told otherwise. As an operator he may give the orders
    // behind helpers such as SkipDays.
    WebServiceTest() : server({.Packs = folder.Path(), .Operators = {"test1"}}) { Http::StandIn = nullptr; }

    // Blocks until the answer is here, so that tests can go on line by line. A failed request
    // becomes the text "failed", which Get hands on as it is.
    std::string Fetch(HttpCall call) {
        auto request = Http::Send(std::move(call));
        Http::AwaitAnswers();
        return request->HasFailed() ? "failed" : request->Body();
    }
    std::string Get(const std::string& path) { return Fetch({.Address = server.WebAddress() + path}); }
    // Checks of the result pass -1 to Int where 0 is the expected answer. Otherwise a missing
    // result could pass for a 0.
    Json Post(const std::string& address, std::vector<HttpField> fields) {
        return Json::Parse(Fetch({.Address = address, .IsPost = true, .Fields = std::move(fields)}));
    }
    Json Version() { return Post(server.WebAddress() + "/api/version", {{"OS", "Android"}}); }
    // The fault is chosen by a pointer to member, such as &Faults::Sign. Only that field is
    // overwritten, so faults set earlier in the test stay in force.
    void Add(int Faults::*fault, int value) { // to the faults that the server makes already
        server.Set([&](Faults& faults) { faults.*fault = value; });
    }

    // Must stay declared before the server: members are built in this order and destroyed in
    // reverse, so the folder is there before the server gets its path and outlives it.
    TemporaryFolder folder;
    Server::StandIn server;
};
} // namespace

TEST_F(WebServiceTest, TellsWhereEverythingIs) {
    Json version = Version();
    EXPECT_EQ(version["result"].Int(-1), ToInt(VersionResult::Fits));
    EXPECT_EQ(version["port"].Int(), server.GamePort());
    EXPECT_TRUE(version.Has("Guide_ItemUp_New"));
    // The key may be in the second or the third text.
    for (int i = 0; i < 10; i++) {
        Json again = Version();
        // All three texts go to PickKeyText, which has to find the one with the key. A single
        // round would try only one of the possible places.
        const KeyTexts texts{again["value1"].Text(), again["value2"].Text(), again["value3"].Text()};
        EXPECT_EQ(ReadKeyText(PickKeyText(texts)), ReadScramblerKey());
    }
    // The server has already answered several times by now, so this passes only if the file is
    // looked at again for a later request. The number is written as a text, and Int still reads 7
    // from it.
    Files::Write(folder.Path() + "/version.json", R"({"bundleVer": "7", "gainedKey": "aa"})");
    EXPECT_EQ(Version()["bundleVer"].Int(), 7);
    Add(&Faults::Version, ToInt(VersionResult::Inspection));
    EXPECT_EQ(Version()["result"].Int(), ToInt(VersionResult::Inspection));
}

TEST_F(WebServiceTest, ServesPacksOfItsFolderOnly) {
    Files::Write(folder.Path() + "/assetbundle_list", "list");
    Files::Write(folder.Path() + "/add/catalogue", "catalogue");
    EXPECT_EQ(Get("/packs/assetbundle_list"), "list");
    EXPECT_EQ(Get("/packs/add/catalogue"), "catalogue");
    // Besides a missing file, an empty name and a path outside /packs, these try to leave the
    // folder. In a URL %2e is a dot and %2f a slash, so the check has to hold after decoding too.
    for (const char* path : {"/packs/missing", "/packs/../accounts", "/packs/%2e%2e%2fsecret", "/packs/add/%2e%2e",
                             "/packs/%2fetc%2fpasswd", "/packs/", "/elsewhere"})
        EXPECT_EQ(Get(path), "failed") << path;
}

TEST_F(WebServiceTest, SignsInAndCertifiesDevices) {
    Json version = Version();
    auto sign = [&] {
        return Post(version["verifyurl"].Text(), {{"token", "t"}, {"user_id", "나그네 1"}, {"os", "ANDROID"}});
    };
    EXPECT_EQ(sign()["result"].Int(-1), IdentityAnswer::Accepted);
    // From here on the server takes the device for a new one. The answer still carries acc_jwt,
    // which certify needs below to say whose device it is.
    Add(&Faults::Sign, IdentityAnswer::NewDevice);
    Json token = sign();
    ASSERT_EQ(token["result"].Int(), IdentityAnswer::NewDevice);

    constexpr int Done = 0, Refused = 1; // answers to who wants a short message, and then sends the code in it
    const std::string number = "01012345678", code = number.substr(number.size() - Limits::CodeDigits);
    EXPECT_EQ(Post(version["requestsms"].Text(), {{"phone_number", "12"}})["result"].Int(), Refused);
    EXPECT_EQ(Post(version["requestsms"].Text(), {{"phone_number", number}})["result"].Int(-1), Done);
    // Looks at the last line of the log, so no other request may come between this and the one for
    // the message.
    EXPECT_TRUE(server.Log().back().ends_with(code)) << "nobody gets a real message";
    auto certify = [&](const std::string& typed) {
        return Post(version["certifydevices"].Text(),
                    {{"phone_number", number}, {"certify_id", typed}, {"gtoken", token["acc_jwt"].Text()}})["result"]
            .Int(-1);
    };
    // The wrong code goes first, to show that a failed try doesn't use up the right one.
    EXPECT_EQ(certify("wrong"), Refused);
    EXPECT_EQ(certify(code), Done);
    // The fault is still set to NewDevice. That the answer is Accepted all the same shows that
    // certifying has taken effect.
    EXPECT_EQ(sign()["result"].Int(-1), IdentityAnswer::Accepted);
}

TEST_F(WebServiceTest, PlayersSignInAfterAnOrderHasMovedTheClock) {
    constexpr int LongerThanTokensLast = 30; // days
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장보고"));
    // Moves the server's clock while the real one stays. The token below is made after that, and
    // would look 30 days old if it were stamped with one clock and checked against the other.
    player.SkipDays(LongerThanTokensLast);
    // Another account than the player's, who is still in the game as test1.
    const Json given = Post(Version()["verifyurl"].Text(), {{"token", "t"}, {"user_id", "test2"}});
    BareClient next(server.GamePort());
    // The server speaks first on a new connection, and the login is sent only after its greeting.
    ASSERT_TRUE(next.Await<SP_Connected>());
    CP_Login login;
    login.token = given["acc_jwt"].Text();
    next.Send(login);
    const auto answer = next.Await<SP_Login>();
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->byResult, LoginAnswer::Accepted);
}

TEST_F(WebServiceTest, PasswordsGuardAccounts) {
    const Json version = Version();
    // With "1" as isNew the call asks for a new account, otherwise it signs in to one that must
    // exist already.
    const auto sign = [&](const char* id, const char* password, const char* isNew = "0") {
        return Post(version["accounturl"].Text(), {{"user_id", id}, {"password", password}, {"new", isNew}});
    };
    // The second step: the identity that the password has earned is exchanged at verifyurl, and
    // only the result of that is returned.
    const auto gameToken = [&](const char* id, const std::string& identity) {
        return Post(version["verifyurl"].Text(), {{"token", identity}, {"user_id", id}, {"device_id", "d"}})["result"]
            .Int(-1);
    };
    using PasswordAnswer::Accepted, PasswordAnswer::Wrong, PasswordAnswer::Unknown, PasswordAnswer::Unfit;
    // The order matters up to the first Accepted: nobody has made the account yet, and neither
    // unfit request may make one, the first for its short password, the second for the slash in
    // its name.
    EXPECT_EQ(sign("wanderer", "secret-1")["result"].Int(-1), Unknown);
    EXPECT_EQ(sign("wanderer", "short", "1")["result"].Int(-1), Unfit);
    EXPECT_EQ(sign("wan/derer", "secret-1", "1")["result"].Int(-1), Unfit);
    ASSERT_EQ(sign("wanderer", "secret-1", "1")["result"].Int(-1), Accepted);
    // Asking for a new account under a name that is taken counts as signing in with a wrong
    // password. It must not replace the old password, which the next line uses again.
    EXPECT_EQ(sign("wanderer", "secret-2", "1")["result"].Int(-1), Wrong);
    const std::string identity = sign("wanderer", "secret-1")["token"].Text();
    EXPECT_EQ(gameToken("wanderer", identity), IdentityAnswer::Accepted);
    EXPECT_EQ(gameToken("wanderer", "anything"), IdentityAnswer::Refused);
    // This account has to exist, and even has the same password, so that the refusal below can
    // only come from the identity belonging to somebody else.
    sign("other", "secret-1", "1");
    EXPECT_EQ(gameToken("other", identity), IdentityAnswer::Refused) << "of another account";
    EXPECT_EQ(gameToken("wanderer", server.TokenFor("wanderer")), IdentityAnswer::Refused)
        << "it signs in, but proves no password";
    // Both passwords tried on the account contain this word, so neither the accepted nor the wrong
    // one may show up in the log.
    for (const std::string& line : server.Log()) EXPECT_EQ(line.find("secret"), line.npos) << line;
}

TEST_F(WebServiceTest, TakesClanMarks) {
    // The four values of imgfile make it a file within a multipart form. Its content has an empty
    // line and a line beginning with two dashes, much like what separates the parts of such a
    // form, so reading it back below shows that nothing is cut off.
    auto upload = [&](const std::string& token) {
        return Post(Version()["munpa_up_url"].Text(),
                    {{"imgfile", "\x89PNG\r\n\r\n--", "sampleimage.png", "image/png"}, {"token", token}});
    };
    EXPECT_FALSE(upload("nobody")["success"].Bool());
    EXPECT_FALSE(upload(server.TokenFor("test2"))["success"].Bool()) << "who leads no clan";
    Wanderer master(server);
    // He plays as test1, so the token for test1 now belongs to the master of a clan.
    ASSERT_TRUE(master.Play("홍길동") && master.FoundClan() != 0);
    Json taken = upload(server.TokenFor("test1"));
    ASSERT_TRUE(taken["success"].Bool());
    EXPECT_EQ(Get("/marks/" + taken["name"].Text()), "\x89PNG\r\n\r\n--");
    // The same upload has just succeeded, so only the fault can make it fail now.
    Add(&Faults::Upload, 1);
    EXPECT_FALSE(upload(server.TokenFor("test1"))["success"].Bool());
}

TEST_F(WebServiceTest, RanksFighters) {
    using enum WebRankType;
    for (const WebRankType type : {Fights, LevelOfAll, FightsLastWeek, FightsThisWeek}) {
        const Json answer =
            Post(server.WebAddress() + "/api/rank", {{"type", std::to_string(ToInt(type))}, {"cunique", "nobody"}});
        EXPECT_EQ(answer["result"].Int(-1), 0);
        // Early in a week several players may have the same score.
        const Json list = answer["list"];
        // Places count on even when scores are equal, hence GE for neighbours. The third round
        // also reads list[3], the fourth row.
        for (int place = 1; place <= 3; ++place) {
            EXPECT_EQ(list[place - 1]["rank"].Int(), place);
            EXPECT_GE(list[place - 1]["score"].Int(), list[place]["score"].Int());
        }
        // Without this a list in which everybody has the same score would pass.
        EXPECT_GT(list[0]["score"].Int(), list[list.Count() - 1]["score"].Int());
    }
}

// The row of somebody in a ranking; none when he isn't in it.
static Json RankingRowOf(const std::string& name, const Json& ranking) {
    const Json list = ranking["list"];
    for (int i = 0; i < list.Count(); ++i)
        if (list[i]["cname"].Text() == name) return list[i];
    // Callers tell this empty value from a row by IsNone.
    return {};
}

TEST_F(WebServiceTest, RanksNobodyWhoWasDeleted) {
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto isRanked = [&] {
        const std::string type = std::to_string(ToInt(WebRankType::LevelOfAll));
        return !RankingRowOf("홍길동", Post(server.WebAddress() + "/api/rank", {{"type", type}})).IsNone();
    };
    // Makes sure that he was in the ranking at all, or else his absence after Delete would prove
    // nothing.
    EXPECT_TRUE(isRanked());
    ASSERT_TRUE(player.Delete());
    EXPECT_FALSE(isRanked());
}

TEST(WebRankings, CompareAFighterWithHisPointsOfLastWeek) {
    constexpr uint32_t now = 100 * Server::Days::Day;
    constexpr int Points = 100, OfThisWeek = 24; // with these he has passed two invented players
    const auto hero = std::make_shared<Server::Hero>();
    hero->Name = "홍길동";
    Server::FightBook& book = hero->Of<Server::FightBook>();
    book.Kills = 9;
    book.Points = Points;
    // Points above is the total, so without this week's 24 he stood at 100 - 24 = 76. The two
    // players he has passed since then are the "2" expected in f_width.
    book.Of(static_cast<int>(Server::Days::WeekAt(now))).Points = OfThisWeek;
    const Json row = RankingRowOf("홍길동", Server::WebRankingOf({hero}, WebRankType::Fights, nullptr, now));
    EXPECT_EQ(row["f_width"].Text(), "2");
}

TEST(WebRankings, TellTheFactionOfWhoHasntComeSinceTheServerBegan) {
    constexpr uint32_t now = 100 * Server::Days::Day;
    const auto hero = std::make_shared<Server::Hero>();
    // The faction is given only as saved data, and nothing here asks the hero for it before the
    // ranking does.
    hero->Read(Json::Parse(R"({"Features":{"Lasting":{"Faction":{"Side":2}}}})"));
    hero->Name = "홍길동";
    const Json row = RankingRowOf("홍길동", Server::WebRankingOf({hero}, WebRankType::LevelOfAll, nullptr, now));
    EXPECT_EQ(row["camp"].Text(), "2");
}

// The client's books of fights show these places. The better they are, the harder he hits.
TEST(WebRankings, PlaceFightersAmongAllPlayers) {
    constexpr uint32_t now = 100 * Server::Days::Day;
    const int lastWeek = static_cast<int>(Server::Days::WeekAt(now)) - 1;
    // Two fighters come first, since last week counts apart from the total: the fourth has no
    // total points, but 60 kills last week, and doesn't push the second down to 3. The third has
    // two fighters and three invented players ahead of him, which makes him 6th. A week earlier
    // the same 60 kills no longer help.
    const struct {
        Server::FightBook Book;
        int Place;
    } fighters[] = {
        {{.Kills = 30, .Points = 300}, 1},
        {{.Kills = 29, .Points = 290}, 2}, // also ahead of all the invented players
        {{.Kills = 21, .Points = 210}, 6}, // three of them are ahead
        {{.Kills = 60, .Weeks = {{lastWeek, {.Kills = 60}}}}, 1},
        {{.Kills = 60, .Weeks = {{lastWeek - 1, {.Kills = 60}}}}, 19}, // too long ago
        {{}, 0},                                                       // he has never fought
    };
    List<std::shared_ptr<Server::Hero>> heroes;
    for (const auto& fighter : fighters) {
        heroes.Add(std::make_shared<Server::Hero>());
        // Numbers begin at 1, because Count already includes the hero just added. The check below
        // therefore finds his row at Unique - 1.
        heroes.Last()->Unique = static_cast<uint32_t>(heroes.Count());
        heroes.Last()->Of<Server::FightBook>() = fighter.Book;
    }
    const std::map<uint32_t, int> places = Server::PlacesOfFighters(heroes, now);
    for (const auto& hero : heroes) {
        const auto found = places.find(hero->Unique);
        // Whoever is missing from the map counts as place 0, which is what the table expects of
        // the one without any fights.
        EXPECT_EQ(found == places.end() ? 0 : found->second, fighters[hero->Unique - 1].Place) << hero->Unique;
    }
}
