// Shows one character in large in front of the scenery of its class. Figures and sceneries are made once and then kept.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;
class Skeleton;

class LoginCharView : public Component {
public:
    // Stands for the character that the player is creating, which has no number yet.
    static constexpr int NewCharacter = -1;

    // What the character does. Only Stands goes on and on. With Comes the character appears slowly, as every character
    // does when the view has just opened.
    enum class Pose { Comes, Stands, Leaves };
    static const char* AnimationOf(Pose pose);

    // pcIndex: a row of the character table. CharNum: the character's number in the player's list, or NewCharacter.
    void SetCharacter(int pcIndex, int CharNum, Pose pose);
    void SetSpineObj(const std::string& fileName, Pose pose); // a figure, by the name of its template
    void SetEffObj(const std::string& fileName);              // an effect behind the character
    void OnSpineEvent(int track, const std::string& text);    // the figure's animation tells that it has arrived
    void ShowBackground(const std::string& name);             // an empty name shows none
    void Close() { Object().SetActive(false); }
    // Where an effect over the whole screen stands in CharCon. isNew: the character is being created.
    static Vector2 PlaceOfScreenEffect(bool isNew);
    // The figure of the present character isn't there yet.
    bool IsLoading() const { return bundleCoroutine.IsRunning(); }

    Dictionary<std::string, Ref<SceneObject>> dic_SpineChar, dic_Eff, dic_CharBgEff; // by the names of their templates
    Ref<Skeleton> CurSkeletonGraphic;                                                // null while there is no figure
    int iCurPcIndex = 0, iCur_CharNum = NewCharacter; // the present character, as SetCharacter names it
    bool _bOpen = false; // the view has just opened, and no character has appeared in it yet
    // Hold the character, its figure, the effects behind it, and the sceneries.
    Ref<SceneObject> CharCon, SizeChanCon, EffCon, _CharBgEffectCon;
    List<Ref<SceneObject>> UI_EFF_Category_select_eff; // the first one flashes when another one is chosen
    Ref<Image> Image_Inside, SpriteRen_ColorEff_BG;

    LoginCharView() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    void Place(bool isNew);
    void ShowClass(Pose pose); // shows the figure and the scenery of the present character
    Routine LoadModel(std::string fileName, Pose pose);
    void ShowModel(const Ref<SceneObject>& model, Pose pose);
    void Play(Pose pose);
    void Appear(Pose pose);
    void RestartScenery();
    RunningRoutine bundleCoroutine; // loads a figure
    float waitWhenOpened = 1;       // seconds until the first character appears in a view that has just opened
};
