// A card of UICon_Confirm_Gacha. Plain ones open with a press; a good one has to be held while pictures of what it
// could be run through it, and opens when it is let go. The button that opens all opens it, too.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class AudioSource;
class Button;
class CanvasGroup;
class Image;
class Text;
enum class GachaType : int32_t;
enum class SummonType : int32_t;

class ListItem_Gacha : public Component {
public:
    void Clear();
    void Show(GachaType type, SummonType summon, int index); // face down
    void ClickBox();                                         // a finger on it; an open one is seen large
    void OnBoxClick(bool opensGood);                         // others open in any case
    void Button_RayCaster_Enable(bool on);
    int Grade() const { return iGrade; }
    bool IsUsed() const { return bIsUsable; } // something was drawn for it
    bool IsOpen() const { return bIsOpen; }

    Ref<Text> Text_GachaItem_Name, Text_Hold; // its name; what a good one waits for
    Ref<Image> Image_GradeBg, Image_Gacha;
    Ref<SceneObject> Image_Back, Image_Egg, Image_Stone; // the back with what lies in it: an egg of guardians
    Ref<SceneObject> Image_High;                         // glows behind a good one
    Ref<Image> Image_Held;                               // how long it has been held
    Ref<SceneObject> Eff_Released;                       // a good one that was let go too early
    Ref<Button> Btn_Open;
    List<Ref<SceneObject>> GradeEffects; // from grade 2 on

protected:
    void Created() override;
    void Step() override;

private:
    void Reveal();
    Routine AlphaChange(); // the picture appears; a good one takes its time
    void HoldEnds();
    void MoveOn(const Ref<Animation>& idle);
    void ShowBack(bool on);
    void ShowPicture(const std::string& icon, AtlasType atlas, int grade);
    void SetRoulette();
    void AudioClipSetting(const char* clip, bool bLoop);

    struct Picture {
        std::string Icon;
        AtlasType Atlas;
        int Grade;
    };
    bool bIsUsable = false, bIsOpen = false, bClcikDown = false;
    int iGrade = 0, iItemIndex = 0, iNextIndex = 0;
    GachaType gachaType{};
    SummonType summonType{};
    float fRouleCurTime = 0; // seconds that it has been held
    Ref<AudioSource> audioLoopSoure;
    Ref<CanvasGroup> CanvasListItem;
    List<Picture> list_RouletteSprite;
};
