// Packs that the client keeps as files of its own.
#include "GameTest.h"
#include "TemporaryFolder.h"
#include "boot/SceneProcess.h"
#include "engine/Assets.h"
#include "engine/Background.h"
#include "engine/Files.h"

// Checks how SceneProcess keeps packs on disk: which are enciphered, and whether they open again.
// SetUp builds one small pack in memory; the test saves it under several names in a temporary
// folder and compares the files with its bytes. Key and IV are set on flow step by step, so each
// block builds on the files and settings of those before.
class PackFilesTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        Ref<SceneObject> object = SceneObject::Create("Flow");
        object->SetActive(false);
        flow = object->AddComponent<SceneProcess>();
        PackWriter writer;
        writer.Add("hero", TextAsset::PackType, "a secret");
        pack = writer.Bytes();
    }
    // Tells whether the file holds the very bytes of the pack. A false answer doesn't show that it
    // can be read again, so the test opens it too.
    bool IsClear(const std::string& name) {
        return Files::Read(SceneProcess::GetHashBundlePath(folder.Path(), name)) == pack;
    }

    TemporaryFolder folder;
    Ref<SceneProcess> flow;
    std::string pack;
};

TEST_F(PackFilesTest, WhatDescribesTheGameIsEncipheredUnderHashedNames) {
    flow->bundleBase64Iv = "AAECAwQFBgcICQoLDA0ODw==";
    flow->SaveToFile(folder.Path(), pack, "map_info");
    EXPECT_TRUE(IsClear("map_info")) << "one setting alone does nothing";
    EXPECT_EQ(SceneProcess::GetHashBundleName("map_info").size(), 64u);

    flow->bundleBase64Key = "AAECAwQFBgcICQoLDA0ODw==";
    // Case matters: only the lower-case name is enciphered, yet both must open.
    for (const char* name : {"map_info", "Map_Info"}) flow->SaveToFile(folder.Path(), pack, name);
    EXPECT_FALSE(IsClear("map_info"));
    EXPECT_TRUE(IsClear("Map_Info"));
    for (const char* name : {"map_info", "Map_Info"}) {
        auto opened = flow->GetAssetBundleFromPCBundle(folder.Path(), name);
        ASSERT_TRUE(opened) << name;
        EXPECT_EQ(opened->Load<TextAsset>("hero")->Bytes, "a secret");
    }

    // With another key, the file written under the former one must not open.
    flow->bundleBase64Key = "DwECAwQFBgcICQoLDA0ODw==";
    EXPECT_FALSE(flow->GetAssetBundleFromPCBundle(folder.Path(), "map_info"));
    SceneProcess::RemoveBundle(folder.Path(), "Map_Info");
    EXPECT_FALSE(flow->GetAssetBundleFromPCBundle(folder.Path(), "Map_Info"));

    flow->SaveToFileAsync(folder.Path(), pack, "pc_info");
    // The file is written in the background, so it can't be checked before that has ended.
    AwaitBackgroundWork();
    EXPECT_FALSE(IsClear("pc_info"));
    EXPECT_TRUE(flow->GetAssetBundleFromPCBundle(folder.Path(), "pc_info"));
}
