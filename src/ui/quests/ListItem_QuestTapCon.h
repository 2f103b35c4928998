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
    void ClickListItem();        // does what a press on this row means
    void ClickRequestlistItem(); // for the row of a request
    // Shows the row, still without lines, for a quest, a request or a mission of the clan.
    void Begin(QuestType_New kind, int index, const std::string& title);
    // Then the mark of a quest or a request, which is another one while somebody waits for the player.
    void ShowMark(bool isAwaited);
    // Then its goals, a line for each, or that its reward waits. Quests, requests and missions of the clan all list
    // them here.
    void ShowGoals(const List<std::string>& goals, bool areReached, int lineOfReward = 0);
    void ShowLine(int place, const std::string& text);
    void HideLines();
    void ShowProgress(bool isCleared); // a lasting glow: one while the quest runs, another one once its reward waits
    void EffectOff();                  // ends the lasting glow
    void ResetEffect();                // a flash, when the state of the quest has changed
    void ProgressEffect();             // a flash, when the progress of a goal has changed
    void SetRectSize();                // makes the row as high as its texts, unless SetRect is false
    void SetSize();                    // makes the row as high as its texts in any case
    std::string Title() const;
    std::string Goals() const; // its lines, in one

    QuestType_New QuestType{}; // decides what a press does; rows of dungeons have none
    Ref<Image> Image_Icon;     // its picture shows the state
    Ref<Image> Image_TitleIcon;
    Ref<Text> Text_QuestTitle;
    // one line for each goal; the first line also tells when the quest can be accepted or its reward waits
    List<Ref<Text>> Text_Complete;
    Ref<SceneObject> Image_Warp;
    Ref<RectTransform> RectTransform_Quest, RectTransform_Effect; // hold the texts, and the two lasting glows
    int QuestIndex = 0; // the quest, also for a mission of the clan; in the row of a request, the request
    Ref<SceneObject> _ProcessEffect, _ClearEffect, _ResetEffect, _ProgressEffect;
    bool SetRect = true; // false: the row keeps the height that its layout gives it

    ListItem_QuestTapCon() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
