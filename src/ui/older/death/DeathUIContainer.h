// Tells on the older screen how the player died and what he lost, and offers the older ways to revive. It lies inside
// of UICon_Death, in place of that window's own text.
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
    void ClickResurrection(int type); // type: a CP_Resurrection::Way

    Ref<Text> Text_Killer, Text_Munpa, Text_Msg, Text_DeadTime, Text_LossExp, Text_NothingLost, Text_Button_Confirm,
        Text_PriceOnTheSpot, Text_PKPoint;
    Ref<SceneObject> KillerMunpaBg;
    Ref<Image> Image_Munpa;
    List<Ref<::ItemIcon>> ItemIcon; // the lost items
    Ref<::CanvasGroup> CanvasGroup_;
    Ref<::ConfirmManager> ConfirmManager_; // this window has its own, since the common one would lie behind it
    Ref<SceneObject> Button_Type1_Resurrection_Dia, Button_Type1_Resurrection, Button_Type1_Resurrection_Castle;
    float fOriginCool = 2; // seconds that the fade takes

    DeathUIContainer() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    void ShowKiller(uint32_t unique);
    void ShowLosses(const SP_DeadInfos& death);
    void ShowWays();
    void AskForTheSpot(); // asks whether to revive on the spot, which costs diamonds
    Routine FadeIn();

    RunningRoutine alphaCoroutine;
    uint32_t askedAfter = 0; // the time of the last death after which it has asked by itself to revive him
};
