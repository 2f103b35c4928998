// The goblin jar: five pieces of equipment go in and one comes out. Closing the jar takes a lid of its own and shows
// what the materials can become; for coins the jar is shaken, which changes that, until the player lets it work.
//
// The server opens the window, with what lies in the jar.
#pragma once

#include "engine/Math.h"
#include "engine/ui/Tween.h"
#include "ui/draws/ListItem_AlchemyList.h"
#include "ui/framework/HeldRow.h"
#include "ui/framework/UICon.h"

#include <span>

class Button;
class Confirm_ExplanationInfo;
class InfinitScroll;
class ListItem_AlchemyEssential;
class Skeleton;
class UICon_Item_Detail;
class _TextData_Alchemy;

class UICon_Alchemy : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    static constexpr int Slots = 5;

    void Open() override;
    void Close() override;
    void SettingUI(); // an empty jar, and all that can go in
    void ClickTabButton(int _iRank);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickExplain();
    void ClickAlchemyCashShopOpen();
    void PlaceDetails(UICon_Item_Detail& details, ListItem_AlchemyList& row); // beside the row

    // --- Materials (UICon_Alchemy_Materials.cpp)
    void ChooseMaterial(const Item& item);
    void RemoveMatterItem(const Item& item);
    bool GetMatterItemCheck() const; // the jar is full
    bool IsBoundType() const;        // so what comes out will be bound, too

    // --- What can come out (UICon_Alchemy_Run.cpp)
    void LoadMatterItemList();                                   // what the server keeps in the jar
    void LoadExpectationItem(std::span<const int> _iIndex = {}); // shows it at once; none for an empty jar
    void SetExpectationItem(std::span<const int> _iIndex);       // one by one
    void ClickReLoad();                                          // closes the jar, later shakes it
    void ClickAlchemyStart();
    void ClickProbability();

    Ref<InfinitScroll> _InfinitScroll;
    List<Ref<Text>> _Text_SubTab;
    List<Ref<SceneObject>> Image_Active;
    List<Ref<ListItem_AlchemyList>> ListItem_AlchemyExpectation, ListItem_AlchemyMatter;
    List<Ref<SceneObject>> Eff_Change, Eff_On;
    List<Ref<ListItem_AlchemyEssential>> EssentialCon; // from grade 1 on
    Ref<Text> _Text_CurScore, Text_Confirm, Text_Reset;
    Ref<Button> Button_Confirm, Button_Reset, Button_Alchemy;
    Ref<ItemIcon_New> ResetItemIcon;
    Ref<SceneObject> ExpectationLockContainer, _JarSkeletonCon;
    Ref<Confirm_ExplanationInfo> _Confirm_ExplanationInfo;
    Ref<ListItem_AlchemyList> _ListItem_SelectItem; // whose details are wanted
    Ref<SceneObject> _Image_Lock;                   // shown while an answer is awaited

protected:
    void Step() override;

private:
    static constexpr int AllRanks = 7; // the tab that shows them
    // Boxes that the player has ticked.
    static constexpr const char *SkipStart = "ConfirmAlchemy", *SkipWarning = "SetRegisterSkip";

    void HideEffects();
    void CollectMaterials();
    void ListMaterials();
    bool IsVisible(const Item& item) const;
    void SelectListItemData(const Item& item); // puts it in, but asks first about something precious
    void SetMatterItem(const Item& item);
    // The lowest grade that the jar must have and that would find no place any more once the item is in; else 0.
    int RankWithoutPlace(const Item& item) const;
    bool GetEssentialItem(const Item& item);
    void NameEssentials();
    void SetEssentialItemList();
    int CountOfRank(int rank) const;
    void ShowMaterials();
    void ShowButtons();
    void SetAlchemyPoint();
    void RestoreDetails();

    void BuildJar();
    void PlayJar(const std::string& animation, bool loops = true);
    void PlayFilling(); // as full as it is
    void SetRegistered();
    List<float> SetExpectProbs(const List<int>& itemIndexs) const; // empty when they don't fit the points
    Routine ExpectationCo(List<int> indexes, List<float> chances);
    int GetPointCost() const;
    const _TextData_Alchemy* DrawFor(int points) const; // none when no draw is made for so many
    void StartJar();
    void JarTells(const std::string& event);
    void SendRun();
    void Send(int type, uint64_t lid = 0);

    List<uint64_t> leftForShop;          // what lay in the open jar when the player went to the shop
    List<Item> materials, List_ViewItem; // all that can go in, the best first; those of the shown tab
    std::array<Item, Slots> Array_MatterItem;
    int iRank = 0; // the shown tab
    int _curScore = 0, _iGachaIndex = 1;
    float _tweenScore = 0;
    Tween counting;
    // The player doesn't want to be asked before the jar works, and before something precious goes into it.
    bool bSkip = false, bRegistSkip = false;
    bool bMatterConfirmed = false; // the jar is closed: nothing can be taken out
    bool isRunning = false;
    Ref<Skeleton> _JarSkeleton, _JarSkeletonShader, _JarBackSkeleton;
    RunningRoutine expectationCo;
    HeldRow<ListItem_AlchemyList> held;
    std::optional<Vector2> detailPlace; // where the details usually stand
};
