// The bar above the field while a castle is fought for, on the older main screen: the life of one of its buildings and
// what to do, or that of three towers.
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
    void CastleHPBar(int percent);                       // of the one building; 0 hides the bar
    void SetTopMultiBar(std::span<const uint32_t> arry); // the three towers, each with its holder and life
    void SetActiveBar(bool bMulti);
    // Names the building and the aim of the player's side. newtype 0 is a building's own bar; others tell of the whole
    // castle, 3 that its towers are held.
    void SetTopUI(int castleID, int npcID, int per, uint32_t endTS, int newtype);
    void SetRemainTime(); // each second

    Ref<SceneObject> Single, Multi;
    Ref<Image> Hp_Fill;
    Ref<Text> Text_Explain, Text_HpPer;
    Ref<Text> Text_MainCaslteRemainT; // the aim, and how long it can be reached
    List<Ref<Text>> Text_Multi_HpPer, Text_Multi_Explain;
    List<Ref<Image>> Hp_Multi_Fill;
    List<Color> TeamColor; // by team
    bool bMultiHP = false;

    CastleTopUICon();

private:
    enum class Side { None, Defends, Attacks };
    static Side SideIn(const class_CastleInfo& castle, const _TextData_CastleInfo& row);
    void Name(const class_CastleInfo& castle, const _TextData_CastleInfo& row, int npcID, uint32_t endTS, int newtype);
    void SetTime(const std::string& explain, uint32_t endTS);

    std::string strExplain;
    uint32_t uEndTimeStamp = 0;
};
