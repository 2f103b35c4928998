// The results of joining talismans: cards that the player turns one by one or all at once.
#pragma once

#include "ui/framework/ShowMusic.h"
#include "ui/older/talismans/ResultCards.h"

class BuJeogCombineResult : public Component {
public:
    void ResultStart(const List<int>& horseIdx); // the talismans by place of the card; 0 leaves a place empty
    void StartFadeIn();
    void AllOpen();
    void EachCardEnd(); // a card has been turned
    void ClickConfirmOrNext();
    void Close();

    List<Ref<::ListItem_BuJeogCombineResult>> ListItem_BuJeogCombineResult;
    Ref<Image> Button_AllOpen, Button_ConfirmOrNext;
    Ref<Text> Text_ConfirmOrNext;
    int remainMaterialCnt = 0;  // talismans that are still to be joined
    std::function<void()> Next; // joins the next talismans
    std::function<void()> Closed;

    BuJeogCombineResult() : Component(Steps::None) {}

private:
    bool HasHiddenCards() const;
    ShowMusic music;
};
