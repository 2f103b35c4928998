// The results of joining talismans: cards that the player turns one by one or all at once.
#pragma once

#include "ui/framework/ShowMusic.h"
#include "ui/older/talismans/ResultCards.h"

class BuJeogCombineResult : public Component {
public:
    // horseIdx: the talismans by place of the card; 0 leaves a place empty. remainCnt: those that are still to be
    // joined; next joins them. closed: called once the player has left.
    void ResultStart(const List<int>& horseIdx, int remainCnt, std::function<void()> next,
                     std::function<void()> closed);
    void StartFadeIn();        // the screen brightens; then all cards can be turned at once
    void AllOpen();            // turns all cards
    void EachCardEnd();        // a card has been turned
    void ClickConfirmOrNext(); // joins the next ones, or closes if too few are left
    void Close();

    List<Ref<::ListItem_BuJeogCombineResult>> ListItem_BuJeogCombineResult;
    Ref<Image> Button_AllOpen, Button_ConfirmOrNext;
    Ref<Text> Text_ConfirmOrNext;

    BuJeogCombineResult() : Component(Steps::None) {}

private:
    bool HasHiddenCards() const;
    bool GoesOn() const; // enough talismans are left to join the next ones

    int remainMaterialCnt = 0;
    std::function<void()> joinNext, tellClosed;
    ShowMusic music;
};
