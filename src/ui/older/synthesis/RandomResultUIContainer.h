// The older window of what has come out of joining eight stones or guardians: cards with a reel each, which the player
// turns one by one or all at once. While materials are left, its caller joins the next ones and starts it anew.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ShowMusic.h"

class Image;
class ListItem_RandomResult;
class Text;

class RandomResultUIContainer : public Component {
public:
    using Delegate_RandomResult = std::function<void()>;
    enum Kind { EightStones = 1, Guardians = 2 };

    // Entries that are 0 are empty.
    void ResultStart(int type, const List<int>& randomIDX, Delegate_RandomResult dele, int remainCnt);
    void AllOpen();
    void EachCardEnd(); // a card shows its result
    void OpenQuit();    // all do
    void Confirm();
    void Close();

    List<Ref<::ListItem_RandomResult>> ListItem_RandomResult;
    Ref<Image> Button_Type1_AllOpen, Button_Confirm;
    Ref<Text> Text_RandomResultTitle, Text_ConfirmOrNext, Text_Explain;

    RandomResultUIContainer() : Component(Steps::None) {}

private:
    void Deal(int type, const List<int>& results);
    Routine OpenCards();

    Delegate_RandomResult dgConfirm;
    int resultCnt = 0, remainMaterialCnt = 0;
    ShowMusic music;
};
