// What has happened, as the older screen tells it, with the older ways back. It lies in the window of the dead in place
// of that one's own text.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class CanvasGroup;
class ConfirmManager;
class Image;
class ItemIcon;
class Text;

class DeathUIContainer : public Component {
public:
    void DeathUIOpen(const SP_DeadInfos& death);
    void ClickResurrection(int type); // a CP_Resurrection::Way

    Ref<Text> Text_Killer, Text_Munpa, Text_Msg, Text_DeadTime, Text_LossExp, Text_NothingLost, Text_Button_Confirm,
        Text_PriceOnTheSpot, Text_PKPoint;
    Ref<SceneObject> KillerMunpaBg;
    Ref<Image> Image_Munpa;
    List<Ref<::ItemIcon>> ItemIcon; // what was lost
    Ref<::CanvasGroup> CanvasGroup_;
    Ref<::ConfirmManager> ConfirmManager_; // the common one is behind this window
    Ref<SceneObject> Button_Type1_Resurrection_Dia, Button_Type1_Resurrection, Button_Type1_Resurrection_Castle;
    float fOriginCool = 2; // seconds in which it comes into view

    DeathUIContainer() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    void ShowKiller(uint32_t unique);
    void ShowLosses(const SP_DeadInfos& death);
    void ShowWays();
    void AskForTheSpot(); // which costs diamonds
    Routine FadeIn();

    RunningRoutine alphaCoroutine;
};
