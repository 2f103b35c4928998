// The older window for talismans and mounts. Its pages: talismans by grade, from where they are used; joining them;
// mounts to ride, of which five that are fully grown join to another one; and sets of mounts that make stronger.
#pragma once

#include "ui/older/OwnRequests.h"
#include "ui/older/talismans/BuJeogCombineResult.h"

class ScrollView;
class UICon_Confirm_ItemMaking;

// Talismans that can be joined, and how many of each the player has chosen.
class BuJeogCombineCon : public Component {
public:
    void Open();
    void Choose(::ListItem_BuJeogCombine& row); // as many more as a joining takes; after the last ones none
    void ClickAll();
    void JoinNext(); // those of the next kind, as many as there are cards; a gauge runs first
    void JoinResult(int recipe, int made, int better);
    bool IsJoining() const; // until the player has seen the last result

    List<Ref<::ListItem_BuJeogCombine>> ListItem_BuJeogCombine;
    Ref<Text> Text_Chosen, Text_Cost, Text_None;
    Ref<Image> Button_All, Button_Join;
    Ref<BuJeogCombineResult> Result;
    Ref<UICon_Confirm_ItemMaking> Gauge;

    BuJeogCombineCon() : Component(Steps::None) {}

private:
    void ShowPrice();
    int Chosen() const;
    void Join(const Ref<::ListItem_BuJeogCombine>& row);
    OwnRequests asked;
    bool isBusy = false; // until the answer
};

// Fully grown mounts. Five different ones of a grade are given for another one.
class HorseCombineCon : public Component {
public:
    void Open();
    static bool IsGrown(int mount); // and one of it can be given away
    void Choose(::ListItem_HorseCombine& row);
    void ClickAuto(); // of the lowest grade that has enough
    void ClickJoin();
    void JoinResult(bool isJoined, int mount);
    void JoinRefused();
    void ShowPrice();
    void CloseResult(); // the first press turns the card

    List<Ref<::ListItem_HorseCombine>> ListItem_HorseCombine;
    Ref<SceneObject> Prices; // and the chance
    Ref<Text> Text_Cost, Text_Pieces, Text_Chance;
    Ref<Image> Button_Join;
    Ref<SceneObject> ResultPanel;
    Ref<::ListItem_HorseCombineResult> ListItem_HorseCombineResult;

    HorseCombineCon() : Component(Steps::None) {}

private:
    List<int> Chosen() const; // in their order
    void ListAnew();          // with the mounts beside it
    OwnRequests asked;
};

class BuJeogUIContainer : public Component {
public:
    enum Page { Talismans, Joining, Mounts, Sets };

    void Open();
    void Close();
    void CallUIAllOff(); // all older windows close
    void ClickPage(int page);
    void Refresh(); // what the player has is another now

    // --- Talismans
    void SelectGrade(int iGrade);
    void ClickBack(); // to the choice of a grade
    void Use(int talisman);
    void ClickAutoUse(); // another one follows when the effect of one ends
    void ShowAutoUse();

    // --- Mounts
    void ListMounts();
    void ShowLeftMounts(int unseen); // the same ones anew, but for one that a card still hides
    static int RiddenMount();        // whose figure the own mount has; 0 without one
    void Ride(int mount);
    void ClickGetOffHorse();

    Ref<SceneObject> TitleContainer, GradeListContainer, FavoritesContainer, SelectGradeList;
    List<Ref<SceneObject>> Checkmarks, Pages;
    Ref<ScrollView> ListByGrade;
    Ref<Image> Button_Back, Button_GetOffHorse;
    Ref<Text> Text_NoTalismans, Text_HowToUse;
    Ref<SceneObject> Image_AutoUse;
    List<Ref<::ListItem_BuJeog>> ListItem_BuJeog;
    List<Ref<::ListItem_Horse>> ListItem_Horse_F;
    List<Ref<::ListItem_Collection>> ListItem_Collection;
    Ref<BuJeogCombineCon> CombineCon;
    Ref<::HorseCombineCon> HorseCombineCon;
    int SelectedGrade = -1; // -1: none is chosen

    BuJeogUIContainer() : Component(Steps::None) {}

private:
    void ListSets();
    int page = Talismans;
};
