// One row of the quest tracker: a quest, a request, a mission of the clan or the goal of a dungeon.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class RectTransform;
class Text;
enum class QuestType_New : int32_t;

class ListItem_QuestTapCon : public Component {
public:
    void ClickListItem();        // of a quest
    void ClickRequestlistItem(); // of a request
    void ShowLine(int place, const std::string& text);
    void HideLines();
    void ShowProgress(bool isCleared); // glows for as long as it runs, or once its reward waits
    void EffectOff();                  // ends that glow
    void ResetEffect();                // flashes: it has changed its state
    void ProgressEffect();             // flashes: one of its counters has moved
    void SetRectSize();                // as high as its texts, unless its layout keeps the size
    void SetSize();                    // the same, whatever the layout wants

    QuestType_New QuestType{}; // decides what a press does
    Ref<Image> Image_Icon;     // its state
    Ref<Image> Image_TitleIcon;
    Ref<Text> Text_QuestTitle;
    List<Ref<Text>> Text_Complete; // the goals; the first also says that it can be taken or is done
    Ref<SceneObject> Image_Warp;
    Ref<RectTransform> RectTransform_Quest,
        RectTransform_Effect; // around the texts, and around the two lasting effects
    int QuestIndex = 0;
    Ref<SceneObject> _ProcessEffect, _ClearEffect, _ResetEffect, _ProgressEffect;
    bool SetRect = true; // false: the layout keeps the size

    ListItem_QuestTapCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
};
