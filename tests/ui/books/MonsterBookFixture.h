// The base of tests of the monster books: what is handed in, the seasons, and the kills.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/records/MonsterKills.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "ui/books/ListItem_MonsterCon.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/InfinitScroll.h"

class MonsterBookFixture : public ItemsFixture {
protected:
    static constexpr int HareTail = 3601;
    static constexpr int Hare = 1, Boar = 2; // rows of the book

    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
        Game()._curSeason = nullptr;
        Game()._seasonMonsterCollections.Clear();
        Game().monsterDogamGroupInfo = {};
        // Groups on the three tabs, whose numbers begin at 0, 50 and 100. None has paid its reward yet.
        for (int group : {0, 1, 2, 50, 51, 100}) Game().monsterDogamGroupInfo.Add(group, false);
        Game()._rankupGroups.Clear();
        Game()._badgeGroups.Clear();
        MonsterKills::Forget();
    }
    static _TextData_MonsterDogamInfo& Monster(int row) {
        return *TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo[row];
    }
    static void Complete(int row, bool isPaid) {
        Game().monsterProgress.Set(row, {.iCollectedCount = Monster(row).iCollection_NeedCount, .bReceive = isPaid});
    }
    void Open() {
        book = WindowFixture::Open<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC);
        ASSERT_TRUE(book);
        Sent().Clear();
    }
    Ref<ListItem_MonsterCon> Card(int place) {
        App::RunFrames(2);
        return book->InfinitScroll->list_ListItem[place].As<ListItem_MonsterCon>();
    }
    // The rows of the book that are in the list now.
    std::string Cards() {
        std::string cards;
        for (const Ref<ListItem>& row : book->InfinitScroll->list_ListItem)
            if (IsShown(row)) cards += std::to_string(row->DataKey) + " ";
        return cards;
    }

    Ref<UICon_Book_NPC> book;
};
