// The window for the player's faction: its lord and his notice, the best members, the time until its present period
// ends, and the current rankings.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

#include <span>

class CampLord;
class CampRankList;
class InputField;
class MunpaHighRanker;
class Text;
class TotalHighRanker;
enum class CampRankType : int32_t;
struct stCampRankInfoRealTime;

// The pages of the window of factions, UIcon_Camp.
enum class CampType : int32_t { CampInfo = 0, CampRanking = 1 };

class UIcon_Camp : public UICon {
public:
    void Open() override;
    void ClickMainTab(int tab);
    void CampNotice();       // sends the notice that the lord has written
    void GetCampGradeBoon(); // shows or hides the list of what each grade brings

    // --- Messages from the server
    void ReceiveCampInfo(const stMyCampInfo& own, std::span<const stCampRankerInfo> rankers,
                         std::span<const stCampRankerBangpaInfo> jeongpas,
                         std::span<const stCampRankerBangpaInfo> sapas);
    void ReceiveRanking(CampRankType type, std::span<const stCampRankInfoRealTime> ranking,
                        const stCampRankInfoRealTime& own);
    void UpdateCampInfo(int iType); // iType: as in SP_CAMP_INFO_CHANGE
    void ReceiveCampNotice(const std::string& strNotice);
    void ReceiveCamp(int iType, int iResult); // the server has accepted or refused the notice

    List<Ref<Text>> Tab_Text;
    List<Ref<SceneObject>> Img_selected; // marks for the selected tab
    Ref<SceneObject> InnerCon_CampInfo, InnerCon_CampGradeBoon;
    Ref<CampLord> InnerCon_CampLord;
    Ref<TotalHighRanker> InnerCon_TotalHighRanker;
    Ref<MunpaHighRanker> InnerCon_MunpaHighRanker;
    Ref<CampRankList> InnerCon_CampRankList;
    Ref<InputField> input_CampNotice;
    Ref<SceneObject> Button_Notice; // sends the notice
    Ref<Text> TimeRemaining_Text;

private:
    void CampTypeChange(CampType type);
    void OpenCampInfo();
    void SetNotice();
    void SetTime(); // begins to count down to the end of the week
    void TimeProcess(int64_t left);
    void TimeOff();

    CountDown remaining;
    bool bFirstOpen = true; // until the server has sent the data once
};
