// The pages of the older window for talismans and mounts where several of them are given for a better one.
#pragma once

#include "ui/older/OwnRequests.h"
#include "ui/older/talismans/BuJeogCombineResult.h"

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
    void ListTalismans();
    void ShowPrice();
    int Chosen() const;
    void Join(const Ref<::ListItem_BuJeogCombine>& row);
    OwnRequests asked;
    bool isBusy = false; // until the answer
};

// Fully grown mounts. Five different ones of a grade are given for another one.
class HorseCombineCon : public Component {
public:
    static Ref<HorseCombineCon> Opened(); // while its window is open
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
