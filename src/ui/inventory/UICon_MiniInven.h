// The small inventory from which other windows let the player pick one thing, as a rule a material. It is opened like
// any window and then told what to offer:
//
//     UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, [=](enum_UICon kind) {
//         if (const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind))
//             picker->Open_For_Index({3001, 3002}, [=](const auto& item) { ... }, true, false);
//     });
//
// Things that would serve but that the player lacks follow in grey. With nothing at all to show it closes at once, and
// then, as when the player closes it, nobody is answered.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ItemLiveData_New;
class RectTransform;
class Text;
class _TextData_ItemInfo_New;

using Delegate_Confirm_MiniInven = std::function<void(const std::shared_ptr<ItemLiveData_New>& livedata)>;
using Delegate_Confirm_MiniInven_Unique = std::function<bool(uint64_t unique)>;

class UICon_MiniInven : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Uniques = List<uint64_t>;

    // --- For any window. Missing ones come in the order of the given list, whatever bListSort_As_parameter says.
    void Open_For_Unique(const Uniques& lst_Show_Unique, Delegate_Confirm_MiniInven dele);
    void Open_For_DetailType(const List<int>& Lst_DetailType, Delegate_Confirm_MiniInven dele);
    void Open_For_Index(const List<int>& Lst_ItemIndex, Delegate_Confirm_MiniInven dele, bool bShow_NotHasItem,
                        bool bListSort_As_parameter);

    // --- Materials (UICon_MiniInven_Materials.cpp). uSelectedID is what the caller holds already; 0 nothing.
    // For a place of a collection, and for an entry of the item book.
    void Open_For_SuJibInfo(int SuJibIndex, int SujibItemIndex, Delegate_Confirm_MiniInven dele);
    void Open_For_DogamInfo(int FindIndex, Delegate_Confirm_MiniInven dele);
    // For a place of a recipe. A single one is answered before anything shows; with bCheck nothing shows at all.
    void Open_For_MakeIndex(int FindKey, int Arr, Delegate_Confirm_MiniInven dele, bool bCheck, uint64_t uSelectedID);
    // The item that is to transcend, or others of at least that step.
    void Open_For_TranscendenceItemCon(int ItemIndex, int Up, bool IsMain, const Uniques& SelectList,
                                       Delegate_Confirm_MiniInven dele);
    // inventap 0: the usual stones, else those that cost diamonds. bOverUpgrade: those for high steps.
    void Open_For_EnchantMaterial(int inventap, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID,
                                  bool isSingleUpgrade, bool bOverUpgrade);
    void Open_For_OptionMaterial(int iRank, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID); // -1 any
    void Open_For_RelicMaterial(int iIndex, Delegate_Confirm_MiniInven dele, uint64_t uSelectedID, int iType);
    void Open_For_SinsungMaterial(int inventap, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID);
    void Open_For_RepairMaterial(int iItemIndex, Delegate_Confirm_MiniInven_Unique dele, uint64_t unique);

    void Open() override;
    void Close() override; // without an answer
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void ClickSelectItem(); // answers with the chosen one

    bool bCheck = false; // the next opening closes at once
    Ref<InfinitScroll> _infinitScroll;
    Uniques _lst_Show_Unique;   // what can be chosen, first in the list
    List<int> _lst_Show_Index;  // what is missing
    uint64_t SeletedId = 0;     // 0: nothing chosen
    Ref<RectTransform> UIRect;  // the panel
    Ref<Image> _Button_Confirm; // grey until something is chosen
    Ref<Text> _Text_Title;

private:
    using Row = _TextData_ItemInfo_New;
    enum class Place { Centre, CentreWide, Right };

    void Begin(const char* title);
    void Begin(const char* title, Place place);
    using Test = std::function<bool(const ItemLiveData_New& item, const Row& row)>;
    void Offer(const Test& passes); // what passes of the bag
    // The same among these kinds; those of which nothing passes are missing.
    void OfferAmong(const List<int>& kinds, const Test& passes);
    void Answer(Delegate_Confirm_MiniInven dele);
    void Answer(Delegate_Confirm_MiniInven_Unique dele);
    void Process();
    void MakeProcess(bool bChecking);
    bool IsEmpty() const { return _lst_Show_Unique.Empty() && _lst_Show_Index.Empty(); }
    void Fill();
    void ShowConfirm(bool canConfirm);

    Delegate_Confirm_MiniInven _delegate_Confirm_MiniInven; // one of them is set
    Delegate_Confirm_MiniInven_Unique _delegate_Confirm_MiniInven_Unique;
};
