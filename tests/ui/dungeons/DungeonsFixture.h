// The base of tests of the window of dungeons and its panels.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/DateTime.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/Dungeons.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/DungeonCard.h"
#include "ui/dungeons/DungeonPanels.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/InfinitScroll_Horizontal.h"

// The window has all dungeons of the project, and it is Sunday at noon.
class DungeonsFixture : public ItemsFixture {
protected:
    using Kind = enum_UICon;
    using Tab = enum_DungeonMainTab;
    static constexpr int Cave = 1;     // a dungeon with three floors, and two hard ones
    static constexpr int Mine = 2;     // is open from 10 to 22, for players from level 5 on
    static constexpr int River = 3;    // is only open at weekends
    static constexpr int FoxDen = 21;  // a boss's dungeon
    static constexpr int Throne = 22;  // a boss's dungeon, which is open from 20 to 23
    static constexpr int StrawMen = 9; // the contest for the most damage
    static constexpr int Waves = 10;
    static constexpr int Cellar = 31;         // the dungeon of a castle
    static constexpr int HuntingGround = 101; // a ground that players of all servers share
    static constexpr int OfParties = 1;       // the tab for parties, below that for bosses
    static constexpr int Incense = 3951;      // adds time

    void SetUp() override {
        ItemsFixture::SetUp();
        SetTimeInKorea(Sunday(12));
        me->level = 30;
        me->_Job = JOB_TYPE::ARCHER;
        Game().money = 1'000'000;
        ShowToasts();
    }
    static DateTime Sunday(int hour) { return DateTime(2023, 11, 19, hour); }
    static _TextData_SpecialDungeonInfo& Floor(int dungeon, int floor = 1) {
        return *TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo[dungeon][floor];
    }
    Ref<UICon_Dungeon> OpenWindow() {
        manager->UIOpen(Kind::UICon_Dungeon);
        App::RunFrames(4);
        Requests::EndAll(RequestEnd::Answered); // ends the requests that the window sends when it opens
        return manager->Find<UICon_Dungeon>(Kind::UICon_Dungeon);
    }
    // Fills the list as the server's answer does, and returns the card of one dungeon.
    static Ref<DungeonCard> Card(const Ref<DungeonPanel>& panel, int dungeon) {
        panel->GetDataResult();
        App::RunFrames(2);
        for (const Ref<ListItem>& row : panel->_infinitScroll_Horizontal->list_ListItem)
            if (const auto card = row.As<DungeonCard>(); card->SDID == dungeon && IsShown(card)) return card;
        return nullptr;
    }
};
