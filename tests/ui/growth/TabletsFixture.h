// The base of tests of the window of tablets.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/growth/tablets/UICon_Mapae.h"

class TabletsFixture : public ItemsFixture {
protected:
    using Act = ENUM_MAPAE_REQUEST_TYPE;
    static constexpr uint32_t OwnClan = 7;
    // Tablets of the content. The tens of their numbers are the grade.
    static constexpr int Pony = 11, Donkey = 12, Mule = 13, Foal = 14, Packhorse = 15, Jeju = 16, Chestnut = 21,
                         Grey = 22, Zebra = 31, BlackSteed = 41, RedHare = 51, BlackStar = 52, Girin = 61;
    // Mule, Grey and BlackStar are for swordsmen and fighters, Foal and Packhorse for other classes, the rest for all.
    struct Tablet {
        int Index, Count = 1, Level = 1;
    };
    static constexpr int FullyGrown = 5; // the highest level of all these tablets
    static Tablet Grown(int tablet, int count = 1) { return {tablet, count, FullyGrown}; }
    // The sub tab that lists only this grade. The best grades come first.
    static constexpr int TabOfGrade(int grade) { return ToInt(Enum_MapaeGrade::Cash) - grade; }
    static constexpr int OwnLife = 99; // the life that each tablet gives by an option of its own

    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
    }
    // The server tells which tablets the player has, and which of them are in the slots, from the first slot on.
    void Deliver(const std::vector<Tablet>& tablets, const std::vector<int>& places = {}) {
        SP_MAPAE_LIST list;
        for (size_t i = 0; i < tablets.size(); ++i) {
            MapaeInfo& record = list._mapaeInven[static_cast<int>(i)];
            record._i32Index = tablets[i].Index;
            record._i32Count = tablets[i].Count;
            record._i32Level = tablets[i].Level;
            record._i32option[0] = ToInt(Item_Option::ITO_ADD_HP);
            record._i32optionValue[0] = OwnLife;
        }
        for (size_t i = 0; i < places.size(); ++i) list._equipSlot[static_cast<int>(i)] = places[i];
        Arrives(list);
    }
    // The server lists six stations of the lowest level, which all belong to OwnClan; the player isn't in it yet.
    void Stations() {
        SP_STATION_LIST list;
        for (int i = 0; i < 6; ++i) {
            list._stStationInfoList[i]._i32StationIndex = i + 1;
            list._stStationInfoList[i]._i32StationGrade = 1;
            list._stStationInfoList[i]._dwMunpaUnique = OwnClan;
        }
        Arrives(list);
    }
    // The server has done what was asked.
    static void Obeyed(const CP_MAPAE& request) {
        SP_MAPAE answer;
        answer.i32RequestType = request.i32RequestType;
        answer.i32MapaeIndex = request.i32MapaeIndex;
        answer.i32MapaeSlotIndex = request.i32MapaeSlotIndex;
        Arrives(answer);
    }
    void Open(Enum_MapaeMainTab page) {
        window = WindowFixture::Open<UICon_Mapae>(enum_UICon::UICon_Mapae);
        ASSERT_TRUE(window);
        window->ClickMainTab(ToInt(page));
        App::RunFrames(2);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
    }
    // The row of that tablet in the list.
    Ref<ListItem_Mapae> Row(int tablet) {
        for (const Ref<ListItem>& row : window->infiniteScroll->list_ListItem)
            if (const auto found = row.As<ListItem_Mapae>();
                found->iEachIndex == tablet && found->Object().ActiveSelf())
                return found;
        return nullptr;
    }
    List<int> Listed() const {
        List<int> tablets;
        for (const auto& tablet : window->List_Mapae) tablets.Add(tablet->iMapae_Index);
        return tablets;
    }

    Ref<UICon_Mapae> window;
};
