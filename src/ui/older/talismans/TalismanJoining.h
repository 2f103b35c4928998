// The page of the older window for talismans and mounts on which the player joins talismans.
#pragma once

#include "ui/older/talismans/BuJeogCombineResult.h"
#include "ui/older/talismans/TalismanRows.h"

class UICon_Confirm_ItemMaking;

// Talismans that can be joined. The player chooses how many of each.
class BuJeogCombineCon : public Component {
public:
    void Open();                                // closes the result, and lists all talismans anew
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
