// Rows of the older quest window.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon_New;
class Text;

// A row with only the name and a button; the window tells the rest of the quest beside the list.
class ListItem_QuestType1 : public Component {
public:
    void ClickQuestListItem(); // tells more about the quest
    void ClickQuestBtn();      // does what the button says, and tells more, too

    Ref<SceneObject> Image_Badge;
    Ref<Text> Text_QuestName, Text_Complete;
    Ref<Image> Button_Type1_Quest;
    Ref<Text> Text_Btn;
    int Qidx = 0; // the quest

    ListItem_QuestType1() : Component(Steps::None) {}
};

// A row that shows the whole task: its goal, the progress and the reward. For requests, missions and achievements.
class ListItem_QuestType2 : public Component {
public:
    virtual void ClickQuestBtn();

    Ref<SceneObject> Image_Badge;
    Ref<Text> Text_QuestName, Text_QuestGoal;
    Ref<Image> Image_QuestProgressBar;
    Ref<SceneObject> VerticalLayoutGroup, Image_RewardCoinCon, Image_RewardExpCon;
    Ref<Text> Text_RewardCoin, Text_Exp;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<ItemIcon_New>> ItemIcon;
    Ref<Image> Button_Type1_Quest;
    Ref<Text> Text_Btn, Text_Complete;
    int Qidx = 0; // the number of the request or mission in its own table

    ListItem_QuestType2() : Component(Steps::None) {}
};

// The same row for missions of the clan.
class ListItem_QuestType3 : public ListItem_QuestType2 {
public:
    void ClickQuestBtn() override;
};
