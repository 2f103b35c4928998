// The page of the older window for talismans and mounts on which the player joins mounts.
#pragma once

#include "ui/older/OwnRequests.h"
#include "ui/older/talismans/ResultCards.h"
#include "ui/older/talismans/TalismanRows.h"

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
    bool awaitsList = false; // the answer has come, but not yet the list after it
};
