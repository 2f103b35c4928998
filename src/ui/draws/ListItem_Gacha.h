// A card of UICon_Confirm_Gacha. Plain ones open with a press; a good one has to be held while pictures of what it
// could be run through it, or waits for the button that opens all.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class CanvasGroup;
class Image;
class Text;
enum class GachaType : int32_t;

class ListItem_Gacha : public Component {
public:
    static constexpr int Good = 3;

    void Clear();
    void Show(GachaType type, int index); // face down
    void OnBoxClick(int iOpenType);       // 1 opens good ones, too
    void Button_RayCaster_Enable(bool on);
    int Grade() const { return iGrade; }
    bool IsUsed() const { return bIsUsable; }
    bool IsOpen() const { return bIsOpen; }

    Ref<Text> Text_GachaItem_Name;
    Ref<Image> Image_GradeBg, Image_Gacha, Image_Back; // the back covers both while it is closed
    Ref<Button> Btn_Open;
    List<Ref<SceneObject>> GradeEffects; // from grade 2 on

protected:
    void Step() override;

private:
    void Reveal();
    void HoldEnds();
    void SetRoulette(GachaType type);

    bool bIsUsable = false, bIsOpen = false, bClcikDown = false;
    int iGrade = 0, iNextIndex = 0;
    float fRouleCurTime = 0; // seconds that it has been held
    std::string icon;
    List<std::string> list_RouletteSprite;
};
