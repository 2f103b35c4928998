// The rows in the pages of the siege's window.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/ListItem.h"

class Image;
class Slider;
class Text;
struct Alliance_2914k;
struct Declare_2914k;

// The castle and its owner.
class ListItem_Declare_Siege : public ListItem {
public:
    void Setting(const CastleInfo_2914kM& castle);
    void OnClickDeclare_Siege(); // opens the window for the castle's taxes

    Ref<Text> Text_CastleName, Text_Possession_BangPa, Text_SiegeStart_Time, Text_Alliance;
    Ref<Image> Image_Symbols, Image_BackImg;
};

// A clan that has declared war on the castle.
class ListItem_Declare_SiegeDeclare : public ListItem {
public:
    void Setting(const Declare_2914k& clan);

    Ref<Image> Image_Symbols;
    Ref<Text> Text_BangPaName, Text_BangPaLeader, Text_DeclareCost;
};

// A clan that can help, and below it one of its members.
class ListItem_Alliance_Guild : public ListItem {
public:
    void Clear();
    void Setting(const Alliance_2914k& clan);
    void OnClickGuild(); // chooses this clan

    Ref<Text> Text_GuildName, Text_MasterName;
    Ref<Image> Image_GuildMark;
    Ref<SceneObject> AskedMark; // says that the clan was asked for support already
    uint32_t ui32_GuildUnique = 0;
    int i32Aleady = 0; // an Alliance_RequestType
};
class ListItem_Alliance_Detail : public ListItem {
public:
    void Clear();
    void Setting(const CastleAllianceMember& member);

    Ref<Image> Image_CharIcon;
    Ref<Text> Text_Myungho, Text_Name, Text_Job, Text_Point;
};

// A guardian of the area that belongs to the castle: its life, or the time until it comes back.
class ListItem_CastleManagement : public Component {
public:
    void Setting_UI_Server(const BangpaCastleBossInfo& guardian);
    void Clear();

    Ref<SceneObject> Filter; // covers a guardian that was defeated
    Ref<Image> Image_Guardian;
    Ref<SceneObject> OnMap; // the guardian's sign on the map, which turns dark together with the row
    Ref<Text> Text_Name, Text_RegenTime, Text_KillUser;
    Ref<Text> Text_Units; // what the two numbers of Text_RegenTime are: hours and minutes, or minutes and seconds
    Ref<Slider> Slider_HpGage;

    ListItem_CastleManagement() : Component(Steps::None) {}

private:
    void StateUI_Update(bool isAlive);
    void ShowRest(int64_t left);
    CountDown returning;
};
