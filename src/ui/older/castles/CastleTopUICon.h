// The bar above the field during a siege, on the older main screen: the life of one building of the castle with what
// the player has to do, or the life of three towers.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

#include <span>

class Image;
class Text;
class _TextData_CastleInfo;
struct class_CastleInfo;

class CastleTopUICon : public Component {
public:
    static Ref<CastleTopUICon> OfScreen(); // null without the older screen; the bar may be hidden
    // Shows one building, with its name and the aim of the player's side. building: the NPC that stands for it; per:
    // its life in percent. That aim can be reached until endTS, in server time. ours: whether the building is on the
    // player's side; a signboard changes sides when it is taken.
    void SetTopUI(int castleID, int building, int per, uint32_t endTS, bool ours);
    void SetEnd(uint32_t endTS); // the server has told another end of the battle
    void CastleHPBar(int per);   // the building's life has changed, in percent; 0 hides the bar
    struct Tower {
        int Holder, Life; // as in SP_WorldTower_Info
    };
    void ShowTowers(const List<Tower>& towers);          // three of them
    void SetTopMultiBar(std::span<const uint32_t> arry); // the same, as the server sends them
    void Hide();
    bool Shows(int building, bool ours) const { return npcID == building && isOurs == ours; }

    Ref<SceneObject> Single, Multi;
    Ref<SceneObject> Ground; // behind the bar of the one building
    Ref<Image> Hp_Fill;
    Ref<Text> Text_Explain, Text_HpPer;
    Ref<SceneObject> AimCon;
    Ref<Text> Text_MainCaslteRemainT; // the aim of the player's side, and the time left for it
    List<Ref<Text>> Text_Multi_HpPer, Text_Multi_Explain;
    List<Ref<Image>> Hp_Multi_Fill;
    List<Color> TeamColor; // by team

    CastleTopUICon();

private:
    // the player's side; NoOwner: nobody holds the castle, so there are no sides yet
    enum class Side { None, NoOwner, Defends, Attacks };
    enum Building { Gate, OurTower, EnemyTower, Another, Any }; // the signboard of a siege counts as a tower
    static Side SideIn(const class_CastleInfo& castle, enum_CastleType type);
    Building BuildingOf(const _TextData_CastleInfo& row) const; // what npcID is
    struct Caption;
    // null when there is no text for it
    static const Caption* CaptionOf(enum_CastleType castle, Side side, Building building);
    // shows what the building is called, and the aim of the player's side
    void Name(const class_CastleInfo& castle, const _TextData_CastleInfo& row, uint32_t endTS);
    void SetActiveBar(bool bMulti); // bMulti: the bars of the towers instead of that of one building
    void SetTime(const std::string& explain, uint32_t endTS);
    void SetRemainTime(); // several times a second
    void HideAim();
    void ShowLife(int per);

    bool bMultiHP = false; // the towers are shown
    int npcID = 0;         // the building that it shows; 0 none
    bool isOurs = false;   // whether that building is on the player's side
    std::string strExplain;
    uint32_t uEndTimeStamp = 0;
};
