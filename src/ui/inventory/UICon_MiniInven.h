// The small inventory from which other windows let the player pick one item, mostly a material. Open the window, and
// then call one of its Open_For functions, which say what can be picked:
//
//     manager.UIOpen(enum_UICon::UICon_MiniInven, [=](enum_UICon kind) {
//         UIManager::instance->Find<UICon_MiniInven>(kind)->Open_For_Index(materials, pick);
//     });
//
// The player's items come first. Items that would fit, but that he doesn't have, follow in grey. If there are neither,
// the window closes at once. If the player closes it without picking an item, the caller gets no answer.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ItemLiveData_New;
class RectTransform;
class Text;
class _TextData_ItemInfo_New;
enum class enum_SinsungType : int32_t;

// The note on an item that can be picked. Where it is empty, the player knows what the item is for.
struct UseNote {
    std::string Effect;        // what the item does
    List<std::string> Amounts; // how much of it is used, and the like
};

using Delegate_Confirm_MiniInven = Callback<void(const std::shared_ptr<ItemLiveData_New>& livedata)>;
using Delegate_Confirm_MiniInven_Unique = Callback<void(uint64_t unique)>;

class UICon_MiniInven : public UICon {
public:
    using Explanation = std::function<UseNote(const _TextData_ItemInfo_New& item, int held)>;

    // --- Offers of any kind. use: none where the player knows it
    void Open_For_Index(const List<int>& Lst_ItemIndex, Delegate_Confirm_MiniInven dele);
    void Open_For_DetailType(const List<int>& Lst_DetailType, Delegate_Confirm_MiniInven dele); // all of these kinds
    void Open_For_Unique(const List<uint64_t>& uniques, Delegate_Confirm_MiniInven dele, Explanation use = {});

    // --- Materials for one certain window each (UICon_MiniInven_Materials.cpp). uSelectedID is the item
    // that this window holds now; 0 for none
    void Open_For_SuJibInfo(int SujibItemIndex, Delegate_Confirm_MiniInven dele); // a row of TextData_SuJibInfo_Item
    void Open_For_DogamInfo(int FindIndex, Delegate_Confirm_MiniInven dele);      // a row of TextData_ItemDogam
    // For the place Arr among the materials of the recipe FindKey. If only one item fits, it is picked at once, and the
    // window is shown all the same.
    void Open_For_MakeIndex(int FindKey, int Arr, Delegate_Confirm_MiniInven dele, uint64_t uSelectedID);
    // IsMain: offers items with the index ItemIndex, which can become transcendent; otherwise those that can be given
    // up for that, enhanced to the step Up at least. SelectList: items that are chosen already, which are left out.
    void Open_For_TranscendenceItemCon(int ItemIndex, int Up, bool IsMain, const List<uint64_t>& SelectList,
                                       Delegate_Confirm_MiniInven dele);
    struct Enchanted {
        bool isSingleUpgrade = false;             // one piece of equipment, not many at once
        bool bOverUpgrade = false;                // it is beyond the steps that usual materials serve
        std::shared_ptr<ItemLiveData_New> Target; // that piece; null if none is chosen yet, and for many
    };
    void Open_For_EnchantMaterial(UICon_Upgrade::BagTab inventap, Delegate_Confirm_MiniInven_Unique dele,
                                  uint64_t uSelectedID, const Enchanted& equipment);
    static constexpr int AnyRank = -1; // used while no equipment is chosen
    void Open_For_OptionMaterial(int iRank, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID);
    // iIndex: the part of a relic
    void Open_For_RelicMaterial(int iIndex, Delegate_Confirm_MiniInven dele, uint64_t uSelectedID,
                                RelicTry::Kind iType);
    void Open_For_SinsungMaterial(enum_SinsungType type, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID,
                                  Explanation use);
    void Open_For_RepairMaterial(Delegate_Confirm_MiniInven_Unique dele, uint64_t unique); // unique: what is repaired

    // --- Its list and buttons
    void Close() override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickSelectItem();
    void Renew(); // shows how many the bag has by now, and leaves out what is gone

    Ref<InfinitScroll> _infinitScroll;
    Ref<RectTransform> UIRect;
    Ref<Image> _Button_Confirm;
    Ref<Text> _Text_Title;
    uint64_t SeletedId = 0; // 0 while nothing is chosen

private:
    using Item = std::shared_ptr<ItemLiveData_New>;
    enum class Place { Middle, WideMiddle, Beside };
    struct Offer {
        List<Item> Owned;
        List<int> Missing;
        bool IsAsCarried = false; // true: in the order of the bag; false: sorted by item
        Explanation Explain;      // none where the player knows it
    };
    // Finds all items in the bag for which `fits` is true, and those of the wanted items that the bag doesn't have.
    static Offer Search(const List<int>& wanted, const std::function<bool(const ItemLiveData_New& item)>& fits);
    // The same for the wanted items only. `fits` can leave out some of them.
    static Offer SearchAmong(const List<int>& wanted,
                             const std::function<bool(const ItemLiveData_New& item)>& fits = nullptr);
    // chosen: the item that is chosen from the start, if it is in the offer
    void Show(const char* title, Place place, Offer offer, Delegate_Confirm_MiniInven dele, uint64_t chosen = 0);
    void Show(const char* title, Place place, Offer offer, Delegate_Confirm_MiniInven_Unique dele, uint64_t chosen = 0);
    void Lay(Place place);
    void ShowChoice();
    UseNote UseOf(int item, int held) const;

    List<uint64_t> _lst_Show_Unique;
    List<int> _lst_Show_Index; // items that the player doesn't have
    Explanation explain;
    Delegate_Confirm_MiniInven picked;
};
