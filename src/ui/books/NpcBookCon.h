// The part of the monster book that counts kills. It lists all its monsters, and shows for the chosen one the present
// level, the stats for each level, and the way to it.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Control_BookDetail;
class Control_BookWarp;
class Image;
class InfinitScroll;
class Text;
class _TextData_NPCBookInfo;

class ListItem_NPCBook : public ListItem {
public:
    void Set(const _TextData_NPCBookInfo& entry, bool isChosen);
    void ClickNpc();
    // How strong a kind of monster is, as all windows say it beside a picture: a word and a colour.
    enum Grade { Unknown, Common, Boss, Elite }; // numbered like the texts UI.NPCBOOK.Grade
    static std::string GradeTextSetting(int grade);
    static Color GradeImageSetting(int grade);

    Ref<SceneObject> _obj_Badge, Image_Selected; // a red dot for a new level, and the frame of the chosen monster
    Ref<Image> Img_Npc, Image_Kind;
    Ref<Text> Text_NpcName, Text_Kind, Text_Level, Text_Kills;

    int iFindBookIndex = 0; // the index in the table of the book
};

// A list of the stats for all levels of a monster.
class Control_BookAblilty : public Component {
public:
    void AbliltyOpen(int book);
    void Close();

    List<Ref<Text>> Text_SearchLevel, Text_SearchCon; // for the levels 2 to 5
    List<Ref<SceneObject>> Obj_Reached;

    Control_BookAblilty() : Component(Steps::None) {}
};

class Listitem_NpcBookInfo : public ListItem {
public:
    void NpcInfoSetting(const _TextData_NPCBookInfo& entry);
    void ClickWarp();
    void ClickAblilty();
    void ClickExhibit(); // shows what the monster drops
    // Closes the list of stats or that of drops, which lie over the monster. False if neither is open.
    bool ClosePanels();

    Ref<Image> Image_NPC, Image_Gauge;
    Ref<Text> Text_NPC, Text_NpcGrade, Text_CurLevel, Text_NextLevel, Text_RemainProgress, Text_Warp;
    Ref<SceneObject> NextCon; // the next level; hidden if there is none
    List<Ref<Text>> Text_Stats, Text_CurStat, Text_NextStat;
    Ref<Image> Button_Warp;
    Ref<Control_BookWarp> control_BookWarp;
    Ref<Control_BookAblilty> control_BookAblilty;
    Ref<Control_BookDetail> control_BookDetail;

    int iNpcIndex = 0, iNpcBookIndex = 0;

private:
    void ExplanationsSetting(const _TextData_NPCBookInfo& entry, int level);
    void Button_State(bool canWarp);
    void ProgressSetting(int current, int next);
};

class NpcBookCon : public UICon {
public:
    void Open() override;
    void EscapeClose(); // the back key first closes what lies over the monster
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Choose(int book);
    void ShowAgain(); // refreshes the page after kills were counted

    Ref<::InfinitScroll> InfinitScroll;
    Ref<Listitem_NpcBookInfo> InfoCon;

private:
    List<int> entries;
    int chosen = 0;
};
