// The first panel of the older window of castles: who holds a castle, what it brings, and which clans have declared war
// on it. The master of a clan declares war here, too.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/CountDown.h"

class Image;
class Text;
struct class_CastleChallengeInfo;
struct class_CastleInfo;

class ListItem_CastleChallenge : public Component {
public:
    // data: the clan that has declared war; null empties the row
    void Set(const class_CastleChallengeInfo* data, int points, bool isMarked);
    void ClickListItem(); // shows how the clan's points add up

    Ref<Text> Text_Rank, Text_NoMunpa, Text_MunpaName, Text_MunpaMaster, Text_Point;
    Ref<Image> Image_MunpaMark;
    Ref<SceneObject> Image_Selected;
    uint32_t uMUnique = 0; // the clan; 0: none

    ListItem_CastleChallenge() : Component(Steps::None) {}
};

class CastleInfoContainer : public Component {
public:
    void Open(int castleID);
    void Hide();
    void ChallengeMunpaDataResult(); // the server has told who has declared war
    void ShowTaxes();
    void FollowSiege();                           // the server has told a new phase
    int GetChallengePoint(uint32_t unique) const; // the points of that clan; 0 if it hasn't declared war

    // --- Presses
    void ClickChallenge();               // declares war, or takes the declaration back
    void OpenPointInfo(uint32_t unique); // shows how the points of that clan add up

    Ref<SceneObject> CastleInfoObj;
    Ref<SceneObject> ListItem_Gain2; // hidden for the castle that all servers fight for
    Ref<Text> Text_CastleName, Text_DefenseSucCnt, Text_MunpaName, Text_MunpaMasterName;
    Ref<Image> Image_MunpaMark;
    Ref<Text> Text_TaxtRate_Title, Text_TaxtRate_Tribute_Title, Text_TaxtRate, Text_TaxtRate_Tribute;
    Ref<Text> Text_AccumTax_Dia, Text_AccumTax_Coin;
    Ref<Text> Text_DefenseSucCnt_Dia, Text_DefenseSucCnt_Coin; // the reward for the next successful defence
    Ref<Text> Text_DecisionTime;
    Ref<Image> Button_Type1_Challenge;
    Ref<Text> Text_Challenge;
    Ref<ListItem_CastleChallenge> ListItem_CastleChallenge_My;
    List<Ref<ListItem_CastleChallenge>> list_ListItem_CastleChallenge; // by rank
    int CastleID = 0;

    CastleInfoContainer() : Component(Steps::None) {}

private:
    using Challengers = Dictionary<uint32_t, std::shared_ptr<class_CastleChallengeInfo>>;
    const Challengers* Known() const; // null until the server has told who has declared war
    void ShowOwner();
    void ChallengeListInit();
    void SetChallengeList();
    void TimeProgress();
    void SetRemainTime(int64_t uRemainSec);

    std::shared_ptr<class_CastleInfo> _CastleData;
    CountDown remaining;
};
