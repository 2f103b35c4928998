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

// Where a meridian's points and its picture stand: numbers, separated by blanks.
class Gyeongmaek_Pos : public Component {
public:
    static constexpr int Points = Limits::PointsOfMeridian;
    using Places = std::array<Vector2, Points>;

    Places Return_MainVector() const { return Read(MainIcon); }
    Places Return_SubVector() const { return Read(SubIcon.empty() ? MainIcon : SubIcon); }
    Vector2 Return_ImagePos() const { return Read(tr_Image)[0]; }
    Vector2 Return_SizeDelta() const { return Read(tr_Image)[1]; }

    std::string MainIcon, SubIcon;
    std::string tr_Image; // the place of the picture, from the middle, and its size

    Gyeongmaek_Pos() : Component(Steps::None) {}

private:
    static Places Read(const std::string& text);
};

class GyeongMaekIconCtrl : public Component {
public:
    // Place the points and the small icons behind them with their lines, and choose the picture.
    void PosSetting(const Gyeongmaek_Pos::Places& MainVec, const Gyeongmaek_Pos::Places& SubVec);
    void ImageSetting(std::shared_ptr<Sprite> sprite, Vector2 vecPos, Vector2 vecSizeDelta);
    // Shows the meridian with this place in the player's record. _iFindStatKey: its row in the table of rewards. If the
    // picture shows it already, points that have opened since then light up one after the other. Those that have closed
    // since he has last seen it flash.
    void Setting(int iFindIndex, int _iFindStatKey);
    // All meridians are about to be reset, also those that he hasn't looked at yet.
    void GmIconListReset();
    // A try has opened so many points, which the player hasn't seen yet: marks them, and no longer the next one.
    void Wait(int iWaitCount);
    void Clear();                                              // the picture shows no meridian
    void DelayEffOff();                                        // ends the effects of all points at once
    bool IsLighting() const { return openAction.IsRunning(); } // whether points are lighting up
    bool IsWhole() const { return Lit() >= LastPoint(); }      // whether all points are lit

    List<Ref<GyeongMaekIcon>> list_GyeongMaekIcons, List_GyeongMaekSubIcons;
    Ref<SceneObject> Master_Loop, Matster_Once; // when all points are lit: a steady glow, and a burst at first
    Ref<Image> Image_Gyeongmaek;
    Ref<UICon_GyeongMaek> Window;

    GyeongMaekIconCtrl() : Component(Steps::None) {}

private:
    Routine OpenAction();                                   // lights the points that aren't lit yet
    int OpenCount() const;                                  // in the player's record
    int Lit() const { return iSaveResetCnt.Get(iFindKey); } // in the picture
    int LastPoint() const;
    void Open(int point);
    void PlaceName(const GyeongMaekIcon& named) const;
    void MarkNext();                     // marks the point that opens next
    void CheckRewards(int iComplateCnt); // tells the player what the points give that have lit up after so many
    void Celebrate(bool isNew);          // all points are lit; isNew: that has just happened

    static constexpr int None = -1;

    RunningRoutine openAction;
    int iFindKey = None, iFindStatKey = 0; // the meridian that is shown, see Setting
    Dictionary<int, int> iSaveResetCnt;    // for each meridian, how many of its points the player has seen lit
};
