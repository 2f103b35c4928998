// The window of dungeons, and the panels in it.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/DateTime.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/Dungeons.h"
#include "protocol/Limits.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/DungeonCard.h"
#include "ui/dungeons/DungeonPanels.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/InfinitScroll_Horizontal.h"

// With the dungeons that the project ships, on a Sunday at noon.
class DungeonsFixture : public ItemsFixture {
protected:
    using Kind = enum_UICon;
    using Tab = enum_DungeonMainTab;
    static constexpr int Cave = 1;     // has three floors, and two hard ones
    static constexpr int Mine = 2;     // opens from 10 to 22 and asks level 5
    static constexpr int River = 3;    // opens at weekends
    static constexpr int FoxDen = 21;  // of a boss
    static constexpr int Throne = 22;  // of a boss, from 20 to 23
    static constexpr int StrawMen = 9; // the contest of damage
    static constexpr int Waves = 10;
    static constexpr int Cellar = 31;         // of a castle
    static constexpr int HuntingGround = 101; // of all servers
    static constexpr int OfParties = 1;       // the tab below that of bosses
    static constexpr int Incense = 3951;      // adds time

    void SetUp() override {
        ItemsFixture::SetUp();
        GoTo(DateTime(2023, 11, 19, 12));
        me->level = 30;
        me->_Job = JOB_TYPE::ARCHER;
        Game().money = 1'000'000;
        Game().bsystemmsg = true; // toasts are shown
    }
    // Sets the clock to this time of the players, who read that of Korea.
    static void GoTo(const DateTime& shown) {
        constexpr uint32_t ShownOffset = Limits::KoreaAhead * 3600;
        Game().realTimeSinceGameStart =
            GameMain::GetTimestamp(shown) - ShownOffset - static_cast<uint32_t>(Clock::RealTime());
    }
    static _TextData_SpecialDungeonInfo& Floor(int dungeon, int floor = 1) {
        return *TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo[dungeon][floor];
    }
    Ref<UICon_Dungeon> OpenWindow() {
        manager->UIOpen(Kind::UICon_Dungeon);
        App::RunFrames(4);
        Requests::EndAll(RequestEnd::Answered); // what it asks for as it opens
        return manager->Find<UICon_Dungeon>(Kind::UICon_Dungeon);
    }
    // The list as the server's answer fills it, and the card of one dungeon.
    static Ref<DungeonCard> Card(const Ref<DungeonPanel>& panel, int dungeon) {
        panel->GetDataResult();
        App::RunFrames(2);
        for (const Ref<ListItem>& row : panel->_infinitScroll_Horizontal->list_ListItem)
            if (const auto card = row.As<DungeonCard>(); card->SDID == dungeon && IsShown(card)) return card;
        return nullptr;
    }
};
