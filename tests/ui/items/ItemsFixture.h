// The base of tests of windows that need the project's tables and texts, or a bag with some things in it. The player is
// a swordsman of level 5.
#pragma once

#include "ui/WindowFixture.h"

#include "engine/Assets.h"
#include "engine/Files.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "tables/DataHolder.h"
#include "tables/TableReader.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

#include <filesystem>

class DateTime;

class ItemsFixture : public WindowFixture {
protected:
    ItemsFixture();
    ~ItemsFixture() override;
    void SetUp() override;
    void TearDown() override;

    // Puts something into the bag. Its step tells how often it was enhanced.
    std::shared_ptr<ItemLiveData_New> Own(int index, int step = 0) {
        auto item = std::make_shared<ItemLiveData_New>();
        item->index = index;
        item->unique = ++lastUnique;
        item->qtx = 1;
        item->reinforcement = step;
        Game().inventoryItems_New.Add(item->unique, item);
        return item;
    }
    // Puts so many pieces into one place of the bag.
    std::shared_ptr<ItemLiveData_New> OwnSome(int index, int count) {
        const auto item = Own(index);
        item->qtx = count;
        return item;
    }
    void Wear(const std::shared_ptr<ItemLiveData_New>& item, ItemEquipPos_New place) {
        Game().equipedItem.Set(item->unique, place);
        Game().equipedSet_New.Ensure(Game().applyingItemSet).Set(item->unique, place);
    }
    // Sets the server's clock to this time in Korea, which is also what players see there.
    static void SetTimeInKorea(const DateTime& time);
    static bool HasToast(const char* key) { return IsTold(GameMain::GetTranslationFile(key)); }
    static _TextData_ItemInfo_New& Row(int index) {
        return *TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[index];
    }

    uint64_t lastUnique = 100;
};
