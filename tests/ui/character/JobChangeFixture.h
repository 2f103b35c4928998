// The base of tests of the wizard that changes a character's class. It leads through the wizard's stages.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Growth.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/JobChangeCon_JobSelect.h"

class JobChangeFixture : public ItemsFixture {
protected:
    static constexpr int Token = 3007;     // pays for the change
    static constexpr uint64_t Ticket = 77; // the item that has opened it
    // Guardians and tablets of the content. The Rooster of swordsmen becomes the Hawk for archers and the Python for
    // magicians, and the Mule becomes the Foal for archers. Nothing takes the Pony's place.
    static constexpr int Rooster = 103, Hawk = 104, Python = 105;
    static constexpr int Pony = 11, Mule = 13, Foal = 14, Grey = 22;
    // Weapons of the first rank in the item book: the numbers of their entries.
    struct Entry {
        static constexpr int Sword = 13, SecondSword = 14, Bow = 16, Fan = 19, Staff = 22, Gauntlet = 25, Gun = 28,
                             Needle = 40;
    };

    void SetUp() override {
        ItemsFixture::SetUp();
        DataHolder& data = DataHolder::Instance();
        data.BundleSinsu = data.BundleTransform = data.BundleMapae = data.BundleUIAtlas;
        PackWriter figures;
        figures.Add("*", ObjectTemplate::PackType, "Skeleton fill=0");
        data.AssetBundle_Prefab_Spine = ContentPack::OpenBytes(figures.Bytes());
        ShowToasts();
    }
    void TearDown() override {
        DataHolder& data = DataHolder::Instance();
        data.AssetBundle_Prefab_Spine = nullptr;
        data.BundleSinsu = data.BundleTransform = data.BundleMapae = nullptr;
        ItemsFixture::TearDown();
    }
    // Opens the wizard, chooses the card of a class, and goes on from there.
    void Begin(PCJob from, PCJob to) {
        me->_Job = JOB_TYPE{ToInt(from)};
        window = Open<UICon_JobChange>(enum_UICon::UICon_JobChange);
        ASSERT_TRUE(window);
        window->Open(Ticket);
        App::RunFrames(4);
        auto& cards = *Stage<JobChangeCon_JobSelect>();
        const int card = cards.jobList.IndexOf(to);
        ASSERT_TRUE(Tap(&cards.ListItems_JobSelect[card]->Object()));
        ASSERT_TRUE(Tap(cards.ListItems_JobSelect[card]->Button_NextStage));
    }
    template <typename T>
    Ref<T> Stage() { // one of the stages that the wizard goes through
        return window->Object().GetComponentInChildren<T>(true);
    }
    // Presses on until that stage is shown, or until the wizard doesn't go on.
    template <typename T>
    Ref<T> GoTo() {
        while (!Stage<T>()->Object().ActiveSelf()) {
            const int before = window->curMaintab;
            Press("다음 단계");
            if (window->curMaintab == before) break;
        }
        return Stage<T>();
    }
    // Presses the topmost label with that text.
    bool Press(const std::string& label) {
        const auto labels = window->Object().GetComponentsInChildren<Text>(false);
        for (int i = labels.Count() - 1; i >= 0; --i)
            if (labels[i]->GetText() == label) return Tap(labels[i]->Object().Parent());
        return false;
    }
    void OpenSubTab(int tab) {
        window->OnSubTabClick(tab);
        App::RunFrames(2);
    }
    template <typename Row>
    static int CountShown(const List<Ref<Row>>& rows) {
        return static_cast<int>(
            std::count_if(rows.begin(), rows.end(), [](const Ref<Row>& row) { return IsShown(row); }));
    }
    static void Hold(int guardian, int step = 0) {
        const auto held = std::make_shared<SinSuData>();
        held->iSinSu_Index = guardian;
        held->iSinSu_Cnt = 3;
        held->_i32AwakeStep = step;
        Game().dicSinSu_HoldData.Set(guardian, held);
    }
    // The request that the wizard would send now.
    CP_CHANGE_JOB Request() {
        CP_CHANGE_JOB packet;
        for (const Ref<JobChangeCon>& stage : window->jobChangeCons) stage->ModifyPacket(packet);
        return packet;
    }
    Ref<UICon_JobChange> window;
};
