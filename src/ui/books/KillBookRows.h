// Rows and panels of the older monster book, which counts kills: each level of a monster raises stats.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/ListItem.h"

class Button;
class Control_BookDetail;
class Control_BookWarp;
class Image;
class Text;
struct Sprite;

class ListItem_NPCBook : public ListItem {
public:
    static std::string GradeTextSetting(int grade);
    static Color GradeImageSetting(int grade);
    void ClickNpc();

    int iFindBookIndex = 0;
};

// What a monster's level gives now, and what the next one will.
class Listitem_NpcBookInfo : public ListItem {
public:
    void NpcInfoSetting(const std::shared_ptr<Sprite>& picture, const std::string& name, int grade, int level,
                        const std::string& abilities, const std::string& values, int npc, int row, int area);
    static std::string GradeTextSetting(int grade);
    void ProgressSetting(int current, int next); // kills
    void ClickWarp();
    void ClickExhibit(); // what it drops

    Ref<Image> Image_NPC, Image_Gauge;
    Ref<Text> Text_NPC, Text_NpcGrade, Text_CurLevel, Text_NextLevel, Text_RemainProgress, Text_Warp;
    Ref<SceneObject> NextCon;
    List<Ref<Text>> Text_Stats, Text_CurStat, Text_NextStat; // side by side
    Ref<Button> Button_Warp;
    Ref<Control_BookWarp> control_BookWarp;
    Ref<Control_BookDetail> control_BookDetail;

private:
    void ExplanationsSetting(const std::string& abilities, const std::string& values, int level);
    void Button_State(int area);

    int iNpcIndex = 0, iNpcBookIndex = 0;
};

// What each level of a monster gives.
class Control_BookAblilty : public Component {
public:
    void AbliltyOpen(int row);
    void Close();

    List<Ref<Text>> Text_SearchCon; // from level 2 on

    Control_BookAblilty() : Component(Steps::None) {}
};
