// The packs that the server offers, and those that a client makes of its own content.
#include "boot/ContentPacks.h"

#include "TemporaryFolder.h"
#include "engine/Assets.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/TextTools.h"

#include <gtest/gtest.h>

#include <thread>

// A client with older packs only downloads those that have changed.
TEST(ContentPacks, ChangedContentHasANewerVersion) {
    const TemporaryFolder folder;
    const std::string content = folder.Path() + "/content", packs = folder.Path() + "/packs";
    const auto writePacks = [&] { // and reads the versions that clients get to see
        EXPECT_TRUE(ContentPacks::Write(content, packs));
        std::map<std::string, int> versions;
        const auto list = ContentPack::Open(packs + "/assetbundle_list")->Load<TextAsset>("assetbundle_list");
        for (const std::string& line : SplitLines(list->Text())) {
            const List<std::string> cells = Split(line, "\t");
            versions[cells[0]] = ParseNumberOr(cells[1], 0);
        }
        versions["all"] = Json::Parse(*Files::Read(packs + "/version.json"))["bundleVer"].Int();
        return versions;
    };
    Files::Write(content + "/connection.json", *Files::Read("content/connection.json"));
    Files::Write(content + "/tables/Harvolen_Define.txt", "1\tA\t1\n");
    std::map<std::string, int> before = writePacks();
    std::this_thread::sleep_for(std::chrono::milliseconds(1100)); // versions count seconds
    EXPECT_EQ(writePacks(), before);
    Files::Write(content + "/tables/Harvolen_Define.txt", "1\tA\t2\n");
    std::map<std::string, int> after = writePacks();
    EXPECT_GT(after["en_textdata"], before["en_textdata"]);
    EXPECT_GT(after["all"], before["all"]);
    EXPECT_GT(before["map_info"], 0);
    EXPECT_EQ(after["map_info"], before["map_info"]);
}

// A client makes its own packs only when something has changed, since that takes longer than the rest of the start.
TEST(ContentPacks, AClientsOwnAreMadeAnewWhenSomethingHasChanged) {
    const TemporaryFolder folder;
    const std::string content = folder.Path() + "/content", packs = folder.Path() + "/packs";
    const auto renewPacks = [&] { // and counts what lies in one of them
        EXPECT_TRUE(ContentPacks::Renew(content, packs));
        const auto pack = ContentPack::Open(packs + "/buff_info");
        return pack ? pack->Entries().size() : 0;
    };
    Files::Write(content + "/connection.json", *Files::Read("content/connection.json"));
    EXPECT_EQ(renewPacks(), 0u);
    Files::Write(content + "/packs/buff_info/One.buffinfo", "{}");
    EXPECT_EQ(renewPacks(), 1u);
    Files::Write(packs + "/buff_info", "damaged");
    EXPECT_EQ(renewPacks(), 1u);
}
