// Two pages of the older window for talismans and mounts, on which the player gives several of them for a better one.
#pragma once

#include "ui/older/OwnRequests.h"
#include "ui/older/talismans/BuJeogCombineResult.h"
#include "ui/older/talismans/TalismanRows.h"

class UICon_Confirm_ItemMaking;

// Talismans that can be joined. The player chooses how many of each.
class BuJeogCombineCon : public Component {
public:
    void Open();
    void Choose(::ListItem_BuJeogCombine& row); // adds as many as one joining takes; if too few are left, back to none
    void ClickAll();                            // chooses all that can be joined
    void ClickJoin();                           // joins all that are chosen, one kind after the other
    void JoinResult(int recipe, int made, int better); // the answer: how many plain results, and how many better ones
    bool IsJoining() const;                            // true until the player has seen the last result

    List<Ref<::ListItem_BuJeogCombine>> ListItem_BuJeogCombine;
    Ref<Text> Text_Chosen, Text_Cost, Text_None;
    Ref<Image> Button_All, Button_Join;
    Ref<BuJeogCombineResult> Result;
    Ref<UICon_Confirm_ItemMaking> Gauge;

    BuJeogCombineCon() : Component(Steps::None) {}

private:
    void ListTalismans();
    void ShowPrice();
    int Chosen() const;   // how many talismans are chosen, of all kinds
    int64_t Cost() const; // of joining them, in coins
    // joins the next kind of the chosen talismans, once a gauge is full; at most as many results as there are cards
    void JoinNext();
    void Join(const Ref<::ListItem_BuJeogCombine>& row);
    bool isBusy = false; // the gauge is filling, or the answer hasn't come yet
};

// Fully grown mounts. The player gives five different ones of a grade for another mount.
class HorseCombineCon : public Component {
public:
    static Ref<HorseCombineCon> Opened(); // null while the window is closed
    void Open();
    static bool IsGrown(int mount); // whether the mount is fully grown, and the player can give one of it away
    void Choose(::ListItem_HorseCombine& row);
    void ClickAuto();                          // chooses five mounts of the lowest grade that has enough
    void ClickJoin();                          // gives the chosen mounts
    void JoinResult(bool isJoined, int mount); // the answer; isJoined: false if it has failed; mount: the new one
    // After that answer the server also lists the mounts that are left. They are shown without the new one until the
    // player has turned its card.
    void MountsListed();
    void JoinRefused(); // the server didn't take the request
    void ShowPrice();   // the price and the chance for the chosen mounts
    void CloseResult(); // the first press turns the card, the next one closes the result

    List<Ref<::ListItem_HorseCombine>> ListItem_HorseCombine;
    Ref<SceneObject> Prices; // shows the prices and the chance
    Ref<Text> Text_Cost, Text_Pieces, Text_Chance;
    Ref<Image> Button_Join;
    Ref<SceneObject> ResultPanel;
    Ref<::ListItem_HorseCombineResult> ListItem_HorseCombineResult;

    HorseCombineCon() : Component(Steps::None) {}

private:
    List<int> Chosen() const; // the chosen mounts, in the order of the list
    void ListAnew();          // lists the mounts anew, also those that can be ridden
    OwnRequests asked;
    std::optional<int> unlisted; // the new mount (0: joining has failed) between the answer and the list after it
};
