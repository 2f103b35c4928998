// The panel at the left of the older main screen: quests, or the party.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Image;
class Text;

class LeftTabUIContainer : public Component {
public:
    void StartSet();
    void ClickTab(int iTab);
    void ClickHide();
    void SetHide();
    void SetHideImage();
    void ClickSet(); // the options of the party

    Ref<Image> Image_Hide;
    Ref<Text> Text_Title;
    List<Ref<SceneObject>> TabCheckmark;
    Ref<SceneObject> InnerContainer, QuestCon, PartyCon, PartyDungeonCon;
    Ref<Animation> ani; // may be missing

    LeftTabUIContainer() : Component(Steps::None) {}

private:
    void Slide(bool open);
};
