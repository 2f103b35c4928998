// The goblin jar: the player puts in five pieces of equipment and gets one. First he closes the jar with a lid, an item
// of its own; then he sees the possible results. For coins he can shake the jar, which changes them, and at last he
// starts it.
//
// The server opens this window and sends what already lies in the jar.
#pragma once

#include "art/RankLooks.h"
#include "engine/Math.h"
#include "engine/ui/Tween.h"
#include "protocol/enums/GrowthLimits.h"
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
    static constexpr int Slots = Limits::JarItems;

    void Open() override;
    void Close() override;
    void SettingUI();                // starts with an empty jar, and lists everything that can go in
    void ClickTabButton(int _iRank); // the grade whose materials are listed, or AllRanks
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ShowButtons(); // as far as the player's lids and coins reach
    void ClickExplain();
    void ClickAlchemyCashShopOpen();
    void PlaceDetails(UICon_Item_Detail& details, ListItem_AlchemyList& row); // moves the details beside that cell

    // --- Materials (UICon_Alchemy_Materials.cpp)
    void ChooseMaterial(const Item& item);
    void RemoveMatterItem(const Item& item);
    bool GetMatterItemCheck() const; // whether the jar is full
    bool IsBoundType() const;        // whether a material is bound; then the result is bound, too

    // --- What can come out (UICon_Alchemy_Run.cpp)
    void LoadMatterItemList(); // shows the materials that the server keeps in the jar
    // Shows the possible results at once. Before the jar is closed there are none: the server then sends zeros.
    void LoadExpectationItem(std::span<const int> _iIndex = {});
    void SetExpectationItem(std::span<const int> _iIndex); // shows the possible results one after the other
    void ClickReLoad();                                    // closes the jar; when it is closed, shakes it
    void ClickAlchemyStart();
    void ClickProbability();

    Ref<InfinitScroll> _InfinitScroll;
    List<Ref<Text>> _Text_SubTab;
    List<Ref<SceneObject>> Image_Active;
    List<Ref<ListItem_AlchemyList>> ListItem_AlchemyExpectation, ListItem_AlchemyMatter;
    List<Ref<SceneObject>> Eff_Change, Eff_On;
    List<Ref<ListItem_AlchemyEssential>> EssentialCon; // for the grades from 1 on
    Ref<Text> _Text_CurScore, Text_Confirm, Text_Reset, Text_SealFirst;
    Ref<Button> Button_Confirm, Button_Reset, Button_Alchemy;
    Ref<ItemIcon_New> ResetItemIcon;
    Ref<SceneObject> ExpectationLockContainer, _JarSkeletonCon;
    Ref<Confirm_ExplanationInfo> _Confirm_ExplanationInfo;
    Ref<ListItem_AlchemyList> _ListItem_SelectItem; // the cell whose details the player wants to see
    Ref<SceneObject> _Image_Lock;                   // see SetWork

protected:
    void Step() override;

private:
    static constexpr int AllRanks = bestRank + 1; // the number of the tab for all grades
    // Names of the check boxes "don't ask again": before the jar starts, and before a precious or a bound item goes in.
    static constexpr const char *SkipStart = "ConfirmAlchemy", *SkipWarning = "SetRegisterSkip",
                                *SkipBound = "Alchemy_BoundType";

    void HideEffects();
    void CollectMaterials();
    void ListMaterials();
    bool IsVisible(const Item& item) const;
    static bool bSkip();       // whether the box SkipStart is ticked
    static bool bRegistSkip(); // the same of SkipWarning
    // Asks with the box of that name; `box` is the key of its text. If the player agrees, its tick is kept, and `act`
    // follows.
    void AskWithBox(const char* name, const char* box, const std::string& question, const std::function<void()>& act);
    void SelectListItemData(const Item& item); // puts the item into the jar; asks first if it is precious
    void SetMatterItem(const Item& item);
    // The jar needs a number of materials of certain grades. Returns the lowest grade that would find no free place any
    // more if this item went in, or 0.
    int RankWithoutPlace(const Item& item) const;
    bool GetEssentialItem(const Item& item) const; // whether the needed grades still find a place beside this item
    void TellNeededRank(int rank);                 // says that the last free place is for a material of that grade
    void NameEssentials();
    void SetEssentialItemList();
    int CountOfRank(int rank) const;
    void ShowMaterials();
    void SetAlchemyPoint();
    void RestoreDetails();

    void BuildJar();
    void PlayJar(const std::string& animation, bool loops = true);
    void PlayFilling(); // shows the open jar as full as it is, and the closed one at rest
    void SetRegistered();
    void AskToClose();
    void AskToShake();
    // The chances of the results. Empty when there are none yet, or when they don't fit the points.
    List<float> SetExpectProbs(const List<int>& itemIndexs) const;
    Routine ExpectationCo(List<int> indexes, List<float> chances);
    int GetPointCost() const;
    const _TextData_Alchemy* DrawFor(int points) const; // null if the table has no draw for that number of points
    enum class Work {
        None,
        Plays,  // the jar moves; at the end of that it asks the server
        Awaited // the server was asked
    };
    void SetWork(Work now); // while the jar works, a lock keeps presses away
    void StartJar();
    void JarTells(const std::string& event);
    void SendRun();
    void Send(int type, uint64_t lid = 0); // type: a value of JarAction; lid: the item that closes the jar

    List<uint64_t> leftForShop; // the materials in the open jar when the player went to the shop
    // Everything that can go into the jar, the best first; and what the chosen tab shows of it.
    List<Item> materials, List_ViewItem;
    std::array<Item, Slots> Array_MatterItem;
    int iRank = 0;         // the grade whose tab is shown, or AllRanks
    int _curScore = 0;     // the points of the materials in the jar
    int _iGachaIndex = 1;  // the row of the jar's table that belongs to these points
    float _tweenScore = 0; // the number that is shown while it counts towards _curScore
    Tween counting;
    bool bMatterConfirmed = false; // the jar is closed: no material can be taken out
    bool hasResults = false;       // it shows what can come out, and can be started
    Work work = Work::None;
    Ref<Skeleton> _JarSkeleton, _JarSkeletonShader, _JarBackSkeleton;
    RunningRoutine expectationCo;
    HeldRow<ListItem_AlchemyList> held;
    std::optional<Vector2> detailPlace; // the place where the details stand in other windows
};
