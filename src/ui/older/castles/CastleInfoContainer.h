// The first panel of the older window of castles: who holds one, what it brings, and which clans have declared war on
// it. A clan's master declares here, too.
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
    void Set(const class_CastleChallengeInfo* data, int points, bool isMarked); // none empties it
    void ClickListItem();                                                       // where its points come from

    Ref<Text> Text_Rank, Text_NoMunpa, Text_MunpaName, Text_MunpaMaster, Text_Point;
    Ref<Image> Image_MunpaMark;
    Ref<SceneObject> Image_Selected;
    uint32_t uMUnique = 0; // 0 none

    ListItem_CastleChallenge() : Component(Steps::None) {}
};

class CastleInfoContainer : public Component {
public:
    void Open(int castleID);
    void Hide();
    void ChallengeMunpaDataResult(); // who challenges the castle
    void ShowTaxes();
    int GetChallengePoint(uint32_t unique) const;

    // --- Presses
    void ClickChallenge(); // declares war, or takes the declaration back
    void OpenPointInfo(uint32_t unique);

    Ref<SceneObject> CastleInfoObj;
    Ref<SceneObject> ListItem_Gain2; // the castle of all servers has none
    Ref<Text> Text_CastleName, Text_DefenseSucCnt, Text_MunpaName, Text_MunpaMasterName;
    Ref<Image> Image_MunpaMark;
    Ref<Text> Text_TaxtRate_Title, Text_TaxtRate_Tribute_Title, Text_TaxtRate, Text_TaxtRate_Tribute;
    Ref<Text> Text_AccumTax_Dia, Text_AccumTax_Coin;
    Ref<Text> Text_DefenseSucCnt_Dia, Text_DefenseSucCnt_Coin; // what the next defence brings
    Ref<Text> Text_DecisionTime;
    Ref<Image> Button_Type1_Challenge;
    Ref<Text> Text_Challenge;
    Ref<ListItem_CastleChallenge> ListItem_CastleChallenge_My;
    List<Ref<ListItem_CastleChallenge>> list_ListItem_CastleChallenge; // by rank
    int CastleID = 0;

    CastleInfoContainer() : Component(Steps::None) {}

private:
    using Challengers = Dictionary<uint32_t, std::shared_ptr<class_CastleChallengeInfo>>;
    const Challengers* Known() const; // null before the server has told
    void ShowOwner();
    void ChallengeListInit();
    void SetChallengeList();
    void TimeProgress();
    void SetRemainTime(int64_t uRemainSec);

    std::shared_ptr<class_CastleInfo> _CastleData;
    CountDown remaining;
};
