// The picture of a meridian. The points that the player has opened light up one after the other.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/GrowthLimits.h"

class GyeongMaekIcon;
class Image;
class UICon_GyeongMaek;
struct Sprite;

// The places of a meridian's points: pairs of numbers, separated by blanks.
class Gyeongmaek_Pos : public Component {
public:
    static constexpr int Points = Limits::PointsOfMeridian;
    using Places = std::array<Vector2, Points>;

    Places Return_MainVector() const { return Read(MainIcon); }
    Places Return_SubVector() const { return Read(SubIcon.empty() ? MainIcon : SubIcon); }

    std::string MainIcon, SubIcon;

    Gyeongmaek_Pos() : Component(Steps::None) {}

private:
    static Places Read(const std::string& text);
};

class GyeongMaekIconCtrl : public Component {
public:
    void PosSetting(const Gyeongmaek_Pos::Places& MainVec, const Gyeongmaek_Pos::Places& SubVec);
    void ImageSetting(std::shared_ptr<Sprite> sprite);
    // Shows the meridian with this place in the player's record. _iFindStatKey: its row in the table of rewards.
    void Setting(int iFindIndex, int _iFindStatKey);
    void ExpectReset(int open); // a reset has closed so many points; the next list shows that
    void GmIconListReset();     // keeps open points as they look until their reset is shown
    void DelayEffOff();

    List<Ref<GyeongMaekIcon>> list_GyeongMaekIcons, List_GyeongMaekSubIcons;
    Ref<SceneObject> Master_Loop, Matster_Once;
    Ref<Image> Image_Gyeongmaek;
    Ref<UICon_GyeongMaek> Window;
    bool bReset = false;   // a reset hasn't been shown yet
    int iSaveResetCnt = 0; // how many open points that reset has closed

    GyeongMaekIconCtrl() : Component(Steps::None) {}

private:
    Routine OpenAction();
    int OpenCount() const;
    void Open(int point);
    void PlaceName(const GyeongMaekIcon& named) const;
    // Of how many open points the player knows what they gave.
    int ToldSoFar() const { return std::min(iComplateCnt, toldAtMost); }
    void CheckRewards();
    void CloseResetPoints();   // shows how a reset closes the points
    void MarkNext();           // marks the point that opens next
    bool IsMiscounted() const; // whether the record has fewer open points than were shown
    void StartAgain();         // the record has changed meanwhile, so everything is shown anew
    void Celebrate(bool isNew);

    RunningRoutine openAction;
    int iFindKey = 0, iFindStatKey = 0;        // the arguments of the last call of Setting
    int iComplateCnt = 0, iNowComplateCnt = 0; // points that were open before, and points that have just lit up
    // Points behind this one still have to be told, since another answer has interrupted their lights.
    int toldAtMost = Gyeongmaek_Pos::Points;
};
