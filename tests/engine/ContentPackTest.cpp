// Packs: what lies in them, and how they are fetched and kept.
#include "EngineTest.h"
#include "TemporaryFolder.h"
#include "WaitUntil.h"
#include "engine/Assets.h"
#include "engine/Ciphers.h"
#include "engine/ContentService.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/PackCache.h"

namespace {
// Two texts, a sound, an atlas with a sprite, and sounds that stand for all others.
std::string SmallPack() {
    // An atlas is written as a pack of its own, whose bytes then become a single entry of the
    // outer pack.
    PackWriter atlas;
    Sprite sprite{"UI_Btn2", 64, 32, {8, 0, 8, 0}, "no\npng"};
    atlas.Add(sprite.Name, Sprite::PackType, sprite.ToPack());
    PackWriter pack;
    // The length is given because the text has a zero in it: three bytes of byte order mark, then
    // h, i, zero and an exclamation mark make 7.
    pack.Add("Second", TextAsset::PackType, std::string_view("\xEF\xBB\xBFhi\0!", 7));
    pack.Add("First", TextAsset::PackType, "");
    // The same name as the entry before, but another type. Names need to differ only within one
    // type.
    pack.Add("First", AudioClip::PackType, AudioClip{"First", 1.5f, "ogg"}.ToPack());
    pack.Add("Bundle_UI", SpriteAtlas::PackType, atlas.Bytes());
    pack.Add("*", AudioClip::PackType, AudioClip{"", 0.5f, ""}.ToPack());
    pack.Add("*(S)", AudioClip::PackType, AudioClip{"", 0.25f, ""}.ToPack());
    return pack.Bytes();
}
template <typename Operation>
void WaitFor(Operation& operation) {
    // Each try calls GoOn, which tells whether the operation has ended. A failed assertion leaves
    // only this helper, not the test that called it.
    ASSERT_TRUE(WaitUntil([&] { return operation.GoOn(); }));
}
} // namespace

TEST(ContentPack, FindsByNameAndKind) {
    std::shared_ptr<ContentPack> pack = ContentPack::OpenBytes(SmallPack());
    ASSERT_TRUE(pack);
    // Case doesn't matter in names. Bytes keeps the byte order mark, while Text leaves out its
    // three bytes, so 7 become 4.
    EXPECT_EQ(pack->Load<TextAsset>("second")->Bytes.size(), 7u);
    EXPECT_EQ(pack->Load<TextAsset>("second")->Text(), std::string_view("hi\0!", 4));
    EXPECT_EQ(pack->Load<AudioClip>("First")->Length, 1.5f);
    EXPECT_EQ(pack->Load<AudioClip>("first")->Sound, "ogg");
    EXPECT_FALSE(pack->Load<ObjectTemplate>("First"));
    // The pointers are compared, not the contents: loading twice has to give the same object.
    EXPECT_EQ(pack->Load<TextAsset>("First"), pack->Load<TextAsset>("First"));
    auto texts = pack->LoadAll<TextAsset>();
    ASSERT_EQ(texts.size(), 2u);
    // The order is that in which the entries were added, since by name First would come before
    // Second.
    EXPECT_EQ(texts[0]->Name, "Second");
}

TEST(ContentPack, AStarStandsForAllOtherNamesOfItsKind) {
    std::shared_ptr<ContentPack> pack = ContentPack::OpenBytes(SmallPack());
    EXPECT_EQ(pack->Load<AudioClip>("Other")->Name, "Other");
    EXPECT_EQ(pack->Load<AudioClip>("Other")->Length, 0.5f);
    EXPECT_EQ(pack->Load<AudioClip>("Other(S)")->Length, 0.25f) << "the star with the same ending";
    // No star ends in (T), so the plain star answers.
    EXPECT_EQ(pack->Load<AudioClip>("Other(T)")->Length, 0.5f);
    EXPECT_FALSE(pack->Load<TextAsset>("Other"));
}

TEST(ContentPack, AnAtlasGivesItsSpritesAsTheyWere) {
    std::shared_ptr<ContentPack> pack = ContentPack::OpenBytes(SmallPack());
    std::shared_ptr<Sprite> sprite = pack->Load<SpriteAtlas>("Bundle_UI")->Find("UI_Btn2");
    EXPECT_EQ(sprite->Width, 64);
    EXPECT_EQ(sprite->Rims.Right, 8);
    EXPECT_EQ(sprite->Png, "no\npng");
    EXPECT_FALSE(pack->Load<SpriteAtlas>("Bundle_UI")->Find("UI_Btn3"));
}

TEST(ContentPack, DamagedPacksDontOpen) {
    // The digest is that of the content.
    constexpr size_t DigestAt = 8, DigestSize = 32, Content = DigestAt + DigestSize;
    const std::string good = SmallPack();
    // Tries beginnings of the pack from the empty one upwards, each 7 bytes longer than the last.
    // None may open.
    for (size_t length = 0; length < good.size(); length += 7)
        ASSERT_FALSE(ContentPack::OpenBytes(good.substr(0, length))) << length;
    // With a right digest, wrong lengths still have to be noticed.
    int opened = 0;
    // Every byte after the digest is changed on its own, twice. With the old digest the pack must
    // be refused; with a renewed one it may open, but then loading from it must end in an orderly
    // way.
    for (size_t at = Content; at < good.size(); ++at) {
        // In the highest byte of a length, the first makes a huge number, and the second a huge or
        // a negative one, depending on how it is read.
        for (char value : {'\x7F', '\xFF'}) {
            std::string bad = good;
            bad[at] = value;
            // The byte may have had this value before. Then the pack is still good and may open.
            ASSERT_TRUE(bad == good || !ContentPack::OpenBytes(bad));
            // The digest covers everything from byte 8 + 32 = 40 on. Once it fits again, only the
            // checks of the structure are left to notice the change.
            bad.replace(DigestAt, DigestSize, Ciphers::Sha256(std::string_view(bad).substr(Content)));
            std::shared_ptr<ContentPack> pack = ContentPack::OpenBytes(bad);
            if (!pack) continue;
            ++opened;
            // The results don't matter. These calls walk through the entries and decode them,
            // which is where a wrong length would lead out of the pack.
            pack->LoadAll<TextAsset>();
            pack->LoadAll<SpriteAtlas>();
            pack->LoadAll<AudioClip>();
        }
    }
    // If none had opened, the loads above would never have run and the test would prove nothing.
    EXPECT_GT(opened, 0);
}

// Answers downloads from a map in memory and counts them, so that a test can tell a pack from the
// disk from one that was fetched. Each test has its own folder.
class PackFetching : public EngineTest {
protected:
    TemporaryFolder folder;
    int downloads = 0;
    // The slash in the name map/_info arrives as %2F, because the name is one part of the address.
    std::map<std::string, std::string> served{{"http://packs.example/map%2F_info", SmallPack()}};

    void SetUp() override {
        EngineTest::SetUp();
        PackCache::SetFolder(folder.Path() + "/packs");
        Http::StandIn = [this](const HttpCall& call) -> std::optional<HttpAnswer> {
            // Counts every call, including those that are answered with 404.
            ++downloads;
            auto found = served.find(call.Address);
            return found == served.end() ? HttpAnswer{404, "", ""} : HttpAnswer{200, found->second, ""};
        };
    }
    std::shared_ptr<PackRequest> Fetch(const std::string& name, int version) {
        auto request = PackCache::Fetch("http://packs.example", name, version);
        WaitFor(*request);
        return request;
    }
};

TEST_F(PackFetching, EachVersionIsDownloadedOnce) {
    EXPECT_TRUE(Fetch("map/_info", 3)->Pack()->Load<TextAsset>("Second"));
    EXPECT_TRUE(Fetch("map/_info", 3)->Pack());
    EXPECT_EQ(downloads, 1);
    EXPECT_TRUE(Fetch("map/_info", 4)->Pack());
    EXPECT_EQ(downloads, 2);
    // Takes a name without a version: both 3 and 4 have to be gone afterwards.
    PackCache::DeleteVersions("map/_info");
    EXPECT_FALSE(PackCache::Holds("map/_info", 3) || PackCache::Holds("map/_info", 4));
}

TEST_F(PackFetching, ADamagedFileIsFetchedAnew) {
    EXPECT_TRUE(Fetch("map/_info", 3)->Pack());
    // Replaces whatever the cache has written, so the file is still there but its content is no
    // pack. The next fetch must notice this and download again instead of failing.
    for (const auto& file : std::filesystem::directory_iterator(folder.Path() + "/packs"))
        Files::Write(file.path(), "damaged");
    EXPECT_TRUE(Fetch("map/_info", 3)->Pack());
    EXPECT_EQ(downloads, 2);
}

// Of the listed packs the disk holds nothing that can be read without the key.
class EncipheredPacks : public PackFetching {
protected:
    static constexpr const char *Key = "AAECAwQFBgcICQoLDA0ODxAREhMUFRYXGBkaGxwdHh8=",
                                *OtherKey = "EBESExQVFhcYGRobHB0eHw==",
                                *NoKey = "bm8ga2V5"; // too short for one

    // Sets the vector but no key. Each test chooses its own key after this, or leaves it out.
    void SetUp() override {
        PackFetching::SetUp();
        served = {{"http://packs.example/map_info", SmallPack()}};
        PackCache::Enciphered = {"map_info"};
        PackCache::bundleBase64Iv = "AAECAwQFBgcICQoLDA0ODw==";
    }
    std::string Held() const { // the only file on the disk
        std::string bytes;
        for (const auto& file : std::filesystem::directory_iterator(folder.Path() + "/packs"))
            bytes = *Files::Read(file.path());
        return bytes;
    }
};

TEST_F(EncipheredPacks, LieThereAsTheyAreUntilThereIsAKey) {
    EXPECT_TRUE(Fetch("map_info", 1)->Pack());
    EXPECT_EQ(Held(), SmallPack());
}

TEST_F(EncipheredPacks, AreReadWithTheirKey) {
    PackCache::bundleBase64Key = Key;
    // The first round downloads, enciphers and saves; the second has to decipher the saved file to
    // find the text in it.
    for (int i = 0; i < 2; ++i) EXPECT_TRUE(Fetch("map_info", 1)->Pack()->Load<TextAsset>("Second"));
    EXPECT_EQ(downloads, 1) << "the second time it came from the disk";
    EXPECT_NE(Held(), SmallPack());
    EXPECT_EQ(PackCache::Decrypt(Held(), "map_info"), SmallPack());
    // The list is compared by exact case, unlike the names within a pack, so this name counts as
    // not listed and its bytes come back unchanged.
    EXPECT_EQ(PackCache::Decrypt("as it is", "Map_Info"), "as it is") << "it isn't listed";
    PackCache::bundleBase64Key = OtherKey;
    EXPECT_TRUE(Fetch("map_info", 1)->Pack());
    EXPECT_EQ(downloads, 2) << "what the key doesn't open is fetched anew";
}

TEST_F(EncipheredPacks, AreNotKeptWithABrokenKey) {
    PackCache::bundleBase64Key = NoKey;
    // The pack is delivered although it can't be saved. A broken key costs only the copy on the
    // disk.
    EXPECT_TRUE(Fetch("map_info", 1)->Pack());
    EXPECT_FALSE(PackCache::Holds("map_info", 1));
    App::RunFrame(0); // entries from other threads come with the next frame
    EXPECT_TRUE(HasLogged("Failed to save file: the packs have no valid key"));
}

TEST_F(PackFetching, FailuresHaveNoPack) {
    EXPECT_TRUE(Fetch("missing", 1)->HasFailed());
    // The server now answers with status 200, but the bytes are no pack. The request has to fail
    // on opening them, and nothing may be kept.
    served.begin()->second = "no pack";
    auto request = Fetch("map/_info", 1);
    EXPECT_TRUE(request->HasFailed());
    EXPECT_FALSE(request->Pack());
    EXPECT_FALSE(PackCache::Holds("map/_info", 1));
}

TEST_F(PackFetching, NoNameLeadsOutOfTheFolder) {
    PackCache::LocalFolder = folder.Path() + "/local";
    // A good pack lies exactly where the name leads, so the fetch can fail only because the name
    // is refused, not because the file is missing or damaged.
    Files::Write(folder.Path() + "/outside", SmallPack());
    auto outside = PackCache::Fetch(PackCache::LocalFolder, "../outside", 1);
    WaitFor(*outside);
    EXPECT_TRUE(outside->HasFailed());
}

TEST_F(PackFetching, LabelledContentIsUsedByAddress) {
    PackWriter catalogue, others, maps;
    // Each line has the pack's name, its version, its bytes and its labels.
    catalogue.Add("catalogue", TextAsset::PackType,
                  "others\t1\t0\tAll\nmaps\t2\t1000\tAll Maps\nmissing\t1\t5\tOther\nbroken\n");
    // This pack answers for any name, which shows below whether an exact name in another pack goes
    // before its star.
    others.Add("*", ObjectTemplate::PackType, "builder Any");
    served["http://packs.example/add/others"] = others.Bytes();
    maps.Add("Map_51_00", ObjectTemplate::PackType, "builder Map");
    served["http://packs.example/add/catalogue"] = catalogue.Bytes();
    served["http://packs.example/add/maps"] = maps.Bytes();
    // The first round downloads the packs, the second finds them on the disk. The size to download
    // is the 1000 that the catalogue states, then 0. The line without fields must not make the
    // start fail.
    for (bool isHeld : {false, true}) {
        auto start = ContentService::Start("http://packs.example/add");
        WaitFor(*start);
        EXPECT_TRUE(start->HasSucceeded());
        EXPECT_EQ(ContentService::DownloadSize("All"), isHeld ? 0 : 1000);
        // Starting reads only the catalogue. In the second round, too, nothing can be loaded until
        // Download has been called again.
        EXPECT_FALSE(ContentService::Load<ObjectTemplate>("Map_51_00"));
        auto all = ContentService::Download("All");
        WaitFor(*all);
        EXPECT_TRUE(all->HasSucceeded());
        EXPECT_EQ(all->Bytes(), all->TotalBytes());
        EXPECT_EQ(ContentService::Load<ObjectTemplate>("Map_51_00")->Layout, "builder Map");
        // The pack of maps has no such name, so the star of the other pack answers.
        EXPECT_EQ(ContentService::Load<ObjectTemplate>("Map_52_00")->Layout, "builder Any");
    }
    auto other = ContentService::Download("Other");
    WaitFor(*other);
    EXPECT_FALSE(other->HasSucceeded());
}

TEST_F(PackFetching, PacksOfTheClientNeedNoDownload) {
    PackCache::LocalFolder = folder.Path() + "/local";
    // The file of a local pack has no version in its name, though the fetch below asks for version
    // 1.
    Files::Write(PackCache::LocalFolder + "/add/maps", SmallPack());
    auto request = PackCache::Fetch(PackCache::LocalFolder + "/add", "maps", 1);
    WaitFor(*request);
    EXPECT_TRUE(request->Pack());
    EXPECT_EQ(downloads, 0);
    // A path that climbs out of the folder isn't local, nor is a neighbour whose path merely
    // begins with the same letters, as locals does after local.
    EXPECT_FALSE(PackCache::IsLocal(PackCache::LocalFolder + "/../packs"));
    EXPECT_FALSE(PackCache::IsLocal(PackCache::LocalFolder + "s"));
}
