// While something is made a figure works, at the anvil or the pot, until the gauge is full. Then it gets white, and
// what has come of it is shown when that fades. Who closes the window before has made nothing, and used up nothing.
#pragma once

#include "ui/framework/DialogWindow.h"

class Slider;
class Text;
enum class MakeType : int32_t;

class UICon_Confirm_MakeGauge : public DialogWindow {
public:
    using UICon::Open;
    void Open(int makeindex, int makecnt, const List<int>& materials, MakeType _Type);
    void ItemMakeNetworkResult(int makeindex, int successcnt, int failcnt, int perpectCount);
    void Refused(); // why, the player has been told
    void Close() override;

    Ref<Text> Text_Title;
    Ref<Slider> Slider_Gage;
    Ref<SceneObject> Btn_Close;              // until it is asked for
    Ref<SceneObject> _Food_Make, _Item_Make; // who works, and where
    float fTimer = 3, fCurTime = 0;          // seconds

protected:
    void Step() override;

private:
    void Delegate_FadeOut(); // nothing is seen now

    int iMakeIndex = 0, iMakeCnt = 0;
    List<int> iMakeMaterial;
    bool isRunning = false;
};
