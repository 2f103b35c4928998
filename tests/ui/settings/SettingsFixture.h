// The base of tests of the settings: their window over the main screen, and the dark screen that saves power.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "game/Settings.h"
#include "game/records/Hunting.h"
#include "map/MapInfo.h"
#include "map/PlainMap.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/SaveModeCon.h"
#include "ui/settings/UICon_Setting.h"
#include "world/auto/AutoManager.h"
#include "world/auto/AutoPlay.h"

// Puts a player on a map below the main screen, with the parts that settings act on: automatic
// play, the search and dismantling choices, the bars over the head and the dark screen. SetUp
// calls the base first, because the rest is attached to the player and the manager that it
// provides. Tests then call Open for the window and compare the words in Game().uSettings by means
// of InWord.
class SettingsFixture : public ItemsFixture {
protected:
    static constexpr int Map = 101;

    void SetUp() override {
        ItemsFixture::SetUp();
        Ref<SceneObject> managers = &Game().playerControl->Object();
        Game().autoPlay = managers->AddComponent<AutoPlay>();
        map = StandOnMap(Map, 2);
        map->InnerMapInfo_[1].PVP = enum_PVP::DangerGround;
        Game().MyMapNum = 1;
        me->Slider_Hp = SceneObject::Create("Hp");
        me->Slider_Mp = SceneObject::Create("Mp");
        Game()._ReserchData = std::make_shared<ReserchData>();
        Game().autoDecompData = std::make_shared<AutoDecompData>();
        screen = BringMainScreen();
        Game().AutoManager_ = screen->Object().AddComponent<AutoManager>();
        manager->UI_SaveMode_SaveModeCon = dark = Templates::Make<SaveModeCon>("SaveModeCon", manager->UIParent[1]);
        App::RunFrame(0);
    }
    UICon_Setting& Open() {
        manager->UIOpen(enum_UICon::UICon_Setting);
        App::RunFrames(5);
        return *manager->Find<UICon_Setting>(enum_UICon::UICon_Setting);
    }
    using ItemsFixture::Tap;
    template <typename Part>
    static bool Tap(const Ref<Part>& part) {
        return Tap(Ref<SceneObject>(&part->Object()));
    }
    // A field's value, shifted to the field's bits in its word.
    static uint32_t InWord(const SettingField& field, uint32_t value) { return value << field.First; }
    // Writes one digit for each button in their order, so "0100" means that only the second of
    // four is lit.
    static std::string Lit(const List<Ref<Image>>& buttons) {
        std::string lit;
        for (const Ref<Image>& button : buttons) lit += button->SpriteName() == "UI_Btn2" ? '1' : '0';
        return lit;
    }

    std::shared_ptr<MapInfo> map;
    Ref<BaseScreenUI> screen;
    Ref<SaveModeCon> dark;
};
