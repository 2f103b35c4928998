// Shown while the player makes something: a figure works at the anvil or the pot until the gauge is full. Then the
// screen turns white, the request is sent, and the result is shown. If the player closes the window before that,
// nothing is made and no material is used up.
#pragma once

#include "ui/framework/DialogWindow.h"

class Slider;
class Text;
enum class MakeType : int32_t;

class UICon_Confirm_MakeGauge : public DialogWindow {
public:
    using UICon::Open;
    // The recipe, how many times it is made, and the item chosen for each of its slots.
    void Open(int makeindex, int makecnt, const List<int>& materials, MakeType _Type);
    // The server's answer: how often it went well, failed, or went very well.
    void ItemMakeNetworkResult(int makeindex, int successcnt, int failcnt, int perpectCount);
    void Close() override;
    void EscapeFirst() {} // the back key does nothing meanwhile

    Ref<Text> Text_Title;
    Ref<Slider> Slider_Gage;
    Ref<SceneObject> Btn_Close;              // hidden once the request is sent
    Ref<SceneObject> _Food_Make, _Item_Make; // the figure at the pot, and the one at the anvil
    float fTimer = 3, fCurTime = 0;          // seconds

protected:
    void Step() override;

private:
    void Delegate_FadeOut(); // called when the screen is covered: sends the request

    int iMakeIndex = 0, iMakeCnt = 0;
    List<int> iMakeMaterial;
    bool isRunning = false;
};
