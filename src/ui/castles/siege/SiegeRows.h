// Rows of the window of the siege.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/ListItem.h"

class Image;
class Slider;
class Text;

// Marks of clans and factions that have only a number.
void ShowMark(const Ref<Image>& image, int mark); // by NumberOfMark; 0 hides it

// The castle, with who holds it.
class ListItem_Declare_Siege : public ListItem {
public:
    void Setting(const stMunpaSymbolInfo& mark, const std::string& clan, const DateTime_2914kM& start, bool bAlliance);
    void OnClickDeclare_Siege(); // to its taxes

    Ref<Text> Text_CastleName, Text_Possession_BangPa, Text_SiegeStart_Time, Text_Alliance;
    Ref<Image> Image_Symbols, Image_BackImg;
};

// A clan that has declared to attack it.
class ListItem_Declare_SiegeDeclare : public ListItem {
public:
    void Setting(int iSymbolsIndex, const std::string& strBangPaName, const std::string& strBangPaLeader, int64_t cost);

    Ref<Image> Image_Symbols;
    Ref<Text> Text_BangPaName, Text_BangPaLeader, Text_DeclareCost;
};

// A clan that can help, and one of its members.
class ListItem_Alliance_Guild : public ListItem {
public:
    void Clear();
    void Setting(const std::string& strGuildName, const std::string& strMasterName, int iGuildSymbol,
                 uint32_t ui32GuildUnique, int i32Aleady);
    void OnClickGuild();

    Ref<Text> Text_GuildName, Text_MasterName;
    Ref<Image> Image_GuildMark;
    uint32_t ui32_GuildUnique = 0;
    int i32Aleady = 0; // an Alliance_RequestType
};
class ListItem_Alliance_Detail : public ListItem {
public:
    void Clear();
    void Setting(int iPcIndex, int iMyungho, const std::string& strName, int iJob, uint32_t iPoint);

    Ref<Image> Image_CharIcon;
    Ref<Text> Text_Myungho, Text_Name, Text_Job, Text_Point;
};

// A guardian of the castle's area: how it is, or when it comes back.
class ListItem_CastleManagement : public Component {
public:
    void Setting_UI_Server(int iState, int iHpPer, uint32_t ui32Timer, const std::string& strKillUser);
    void Clear();

    Ref<SceneObject> Filter; // lies over one that was defeated
    Ref<Image> Image_Guardian;
    Ref<SceneObject> OnMap; // its sign there, which grows dark with it
    Ref<Text> Text_Name, Text_RegenTime, Text_KillUser;
    Ref<Slider> Slider_HpGage;

    ListItem_CastleManagement() : Component(Steps::None) {}

private:
    void StateUI_Update(bool isAlive);
    void ShowRest(int64_t left);
    CountDown returning;
};
