// The bar above the field while a castle is fought for, on the older main screen: the life of one of its buildings with
// what to do, or that of three towers.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

#include <optional>
#include <span>

class Image;
class Text;
class _TextData_CastleInfo;
struct class_CastleInfo;

class CastleTopUICon : public Component {
public:
    static Ref<CastleTopUICon> OfScreen(); // shown or not; may be none
    void SetActiveBar(bool bMulti);        // the three towers instead of one building
    // Names the building and the aim of the player's side, which can be reached until then. Whether the building is on
    // that side can be told, since a signboard may have been taken.
    void SetTopUI(int castleID, int building, int per, uint32_t endTS, std::optional<bool> ours = {});
    void SetEnd(uint32_t endTS);                         // the server tells anew what is left
    void CastleHPBar(int per);                           // of that building; 0 hides the bar
    void SetTopMultiBar(std::span<const uint32_t> arry); // each tower's holder and life
    bool Shows(int building, bool ours) const { return npcID == building && isOurs == ours; }

    Ref<SceneObject> Single, Multi;
    Ref<SceneObject> Ground; // of the one building
    Ref<Image> Hp_Fill;
    Ref<Text> Text_Explain, Text_HpPer;
    Ref<SceneObject> AimCon;
    Ref<Text> Text_MainCaslteRemainT; // the aim and the time for it
    List<Ref<Text>> Text_Multi_HpPer, Text_Multi_Explain;
    List<Ref<Image>> Hp_Multi_Fill;
    List<Color> TeamColor; // by team

    CastleTopUICon();

private:
    enum class Side { None, NoOwner, Defends, Attacks }; // the player's; a castle without an owner has no sides yet
    enum Building { Gate, OwnersTower, TheirTower, Another, Any };
    static Side SideIn(const class_CastleInfo& castle, const _TextData_CastleInfo& row);
    Building BuildingIn(const _TextData_CastleInfo& row, Side side) const;
    struct Caption;
    static const Caption* CaptionOf(enum_CastleType castle, Side side, Building building); // null where nothing is said
    Side SideToRead(enum_CastleType castle, Side side, Building building) const;
    void Name(const class_CastleInfo& castle, const _TextData_CastleInfo& row, uint32_t endTS); // and its aim
    void SetTime(const std::string& explain, uint32_t endTS);
    void SetRemainTime(); // several times a second
    void ShowAim(const std::string& text);
    void ShowLife(int per);

    bool bMultiHP = false;
    int npcID = 0;              // the building that it shows; 0 none
    std::optional<bool> isOurs; // the building is on the player's side, where that was told
    std::string strExplain;
    uint32_t uEndTimeStamp = 0;
};
