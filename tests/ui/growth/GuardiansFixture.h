// The base of tests of the windows of guardians and transforms.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/records/AppliedStates.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/growth/guardians/UICon_Transform.h"

class GuardiansFixture : public ItemsFixture {
protected:
    // Guardians of the content. The hundreds of their numbers are the grade; 7 is the grade of those from feasts.
    static constexpr int Dog = 101, Magpie = 102, Hare = 201, Pig = 202, Crane = 301, Haetae = 401, Fox = 402,
                         WhiteTiger = 501, Phoenix = 502, Imugi = 503, Tortoise = 601, BlueDragon = 602,
                         GoldenDragon = 603, FeastTiger = 701;
    static constexpr int Wanderer = 101, Constable = 201, Hwarang = 301, Reaper = 401, Fairy = 402, Inspector = 403,
                         MaskDancer = 701; // transforms
    static constexpr int InNoTable = 9999;
    // Stones give guardians more stats, and jades do so for transforms. The second of each is the better one.
    static constexpr int Stone = 3101, GoodStone = 3102, Jade = 3103, GoodJade = 3104;
    // The sub tab that lists only this grade. The best grades come first.
    static constexpr int TabOfGrade(int grade) { return SpiritInfo::LowestTab + 1 - grade; }

    void SetUp() override {
        ItemsFixture::SetUp();
        DataHolder& data = DataHolder::Instance();
        data.BundleSinsu = data.BundleTransform = data.BundleUIAtlas;
        me->transformInfo = std::make_shared<TransformInfo>();
        ShowToasts();
    }
    void TearDown() override {
        DataHolder& data = DataHolder::Instance();
        data.BundleSinsu = data.BundleTransform = nullptr;
        ItemsFixture::TearDown();
    }
    static void Hold(int guardian, int count = 1, int step = 0) {
        const auto held = std::make_shared<SinSuData>();
        held->iSinSu_Index = guardian;
        held->iSinSu_Cnt = count;
        held->_i32AwakeStep = step;
        Game().dicSinSu_HoldData.Set(guardian, held);
    }
    // How many copies the player has, without those that he has laid aside to be joined.
    static int Held(int guardian) { return Game().dicSinSu_HoldData[guardian]->iSinSu_Cnt; }
    static void HoldForm(int transform, int count = 1) {
        const auto held = std::make_shared<TransformData>();
        held->iTransform_Index = transform;
        held->iTransform_Cnt = count;
        Game().dicTransform_HoldData.Set(transform, held);
    }
    // The server has called this guardian into the first slot.
    static void Summoned(int guardian) {
        SP_SINSUSELECT answer;
        answer._i32UseSinsuId = guardian;
        Arrives(answer);
    }
    template <typename Window>
    Ref<Window> Open(enum_UICon kind) {
        manager->UIOpen(kind);
        App::RunFrames(4);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
        return manager->Find<Window>(kind);
    }
    Ref<UICon_Suho> OpenGuardians() { return Open<UICon_Suho>(enum_UICon::UICon_Suho); }
    // Opens a tab of that window. The player can pay for what he does there.
    Ref<UICon_Suho> OpenGuardiansAt(SuhoUITab tab) {
        Game().money = 1'000'000;
        const auto window = OpenGuardians();
        window->ClickMainTab(ToInt(tab));
        App::RunFrames(2);
        Sent().Clear();
        return window;
    }
    Ref<UICon_Transform> OpenTransforms() { return Open<UICon_Transform>(enum_UICon::UICon_Transform); }

    // The indexes that a list shows, from top to bottom.
    static std::vector<int> Listed(const SpiritInfo& info) {
        std::vector<int> shown;
        for (const Ref<ListItem>& row : info._InfinitScroll->list_ListItem)
            if (row->DataKey != 0 && IsShown(row)) shown.push_back(row->DataKey);
        shown.resize(std::min<size_t>(shown.size(), static_cast<size_t>(info._InfinitScroll->GetDataCnt())));
        return shown;
    }
    static bool IsUsable(const Ref<Image>& button) { return button->TakesTouches && button->SpriteName() == "UI_Btn2"; }
    // Presses the row of that guardian or transform in the list.
    bool Press(const SpiritInfo& info, int index) { return Tap(&info.RowOf(index)->Object()); }
};
