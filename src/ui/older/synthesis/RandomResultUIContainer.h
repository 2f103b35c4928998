// The older window with the results of joining eight stones or guardians. Each result is a card with a reel; the player
// turns the cards one by one or all at once. While materials are left, the caller joins the next ones and starts this
// window anew.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ShowMusic.h"

class Image;
class ListItem_RandomResult;
class Text;

class RandomResultUIContainer : public Component {
public:
    using Delegate_RandomResult = Callback<void()>;
    enum Kind { EightStones = 1, Guardians = 2 };

    // randomIDX: the results; 0 leaves a place empty. dele: called when the player confirms. remainCnt: materials that
    // are left.
    void ResultStart(Kind type, const List<int>& randomIDX, Delegate_RandomResult dele, int remainCnt);
    void AllOpen();     // turns all cards
    void EachCardEnd(); // a card has shown its result
    void OpenQuit();    // all cards have shown their results
    void Confirm();     // tells the caller, who may start this window anew; otherwise it closes
    void Close();

    List<Ref<::ListItem_RandomResult>> ListItem_RandomResult;
    Ref<Image> Button_Type1_AllOpen, Button_Confirm;
    Ref<Text> Text_RandomResultTitle, Text_ConfirmOrNext, Text_Explain;

    RandomResultUIContainer() : Component(Steps::None) {}

private:
    void Deal(Kind type, const List<int>& results);
    Routine OpenCards();

    Delegate_RandomResult dgConfirm;
    int resultCnt = 0; // cards that haven't shown their results yet
    int remainMaterialCnt = 0;
    ShowMusic music;
};
