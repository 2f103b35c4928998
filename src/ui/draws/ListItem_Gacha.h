// A card of UICon_Confirm_Gacha. A plain card opens with a press. A good one must be held, while pictures of possible
// results run through it, and opens when it is let go. The button that opens all cards opens good ones, too.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Animator;
class AudioSource;
class Button;
class CanvasGroup;
class Image;
class Text;
enum class GachaType : int32_t;

class ListItem_Gacha : public Component {
public:
    void Clear();
    void Show(GachaType type, int index); // shows the card face down
    void ClickBox();                      // a press: opens a plain card, shows the piece of an open one large
    void OnBoxClick(bool opensGood);      // opensGood: also opens a good card
    void Button_RayCaster_Enable(bool on);
    int Grade() const { return iGrade; }
    bool bIsUsable() const { return state != State::Unused; } // the card stands for a result of the draw
    bool IsOpen() const { return state == State::Open; }
    // Plays a clip from this source, as loud as all sounds of windows.
    static void AudioClipSetting(AudioSource& source, const char* clip, bool bLoop);

    // --- For clips and layouts
    void SetGradeBg(int _Rank);        // gives the card this grade, with its background, which moves for the best one
    static constexpr int Released = 0; // the effect of a good card that was let go too early
    void SetEffect(int iType);         // plays an effect for the card's grade: Released, or one of four others
    void AlphaControl();               // lets the picture appear, but not quite
    void ImageAlpha();                 // shows it in full at once

    Ref<Text> Text_GachaItem_Name, Text_Hold; // the piece's name, and the hint that a good card must be held
    Ref<Image> Image_GradeBg, Image_Gacha;
    // The back of the card, with an egg for guardians or a stone for everything else.
    Ref<SceneObject> Image_Back, Image_Egg, Image_Stone;
    Ref<SceneObject> Image_High;      // glows behind a good card
    Ref<Image> Image_Held;            // a ring that shows how long the card has been held
    Ref<Animator> ClassAniController; // moves the background of the grade
    // The effects of cards with stones, and those of cards with eggs. Only the first one with stones, for Released, is
    // in our layout.
    List<Ref<SceneObject>> Effect_Orign, Effect_Egg;
    Ref<Button> Btn_Open;
    List<Ref<SceneObject>> GradeEffects; // for the grades from Drawn::FirstWithEffect on

protected:
    void Created() override;
    void Step() override;

private:
    void Reveal();
    Routine AlphaChange(float seconds, float fAlpha); // lets the picture appear, up to this alpha
    void HideEffects();
    bool bClcikDown() const { return state == State::Held; } // the player holds the card
    void HoldEnds();
    void MoveOn(const Ref<Animation>& idle);
    void ShowPicture(const std::string& icon, AtlasType atlas, int grade);
    void SetRoulette();

    struct Picture {
        std::string Icon;
        AtlasType Atlas;
        int Grade;
    };
    enum class State { Unused, Closed, Held, Open };
    State state = State::Unused;
    int iGrade = 0, iItemIndex = 0, iNextIndex = 0;
    GachaType gachaType{};
    float fRouleCurTime = 0; // for how many seconds the card has been held
    Ref<AudioSource> audioLoopSoure;
    Ref<CanvasGroup> CanvasListItem;
    List<Picture> list_RouletteSprite;
};
