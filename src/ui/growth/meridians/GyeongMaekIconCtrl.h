// The picture of a meridian: its points light up one after the other, as the player's record has them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class GyeongMaekIcon;
class Image;
class UICon_GyeongMaek;
struct Sprite;

// Where the points of one meridian stand: pairs of numbers, parted by blanks.
class Gyeongmaek_Pos : public Component {
public:
    static constexpr int Points = 20;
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
    // Rebuilds it from the player's record of that meridian. The other number names its rewards.
    void Setting(int iFindIndex, int _iFindStatKey);
    void GmIconListReset(); // the next time open points are shown as they go out
    void DelayEffOff();

    List<Ref<GyeongMaekIcon>> list_GyeongMaekIcons, List_GyeongMaekSubIcons;
    Ref<SceneObject> Master_Loop, Matster_Once;
    Ref<Image> Image_Gyeongmaek;
    Ref<UICon_GyeongMaek> Window;
    bool bReset = false;   // a reset is still to be shown,
    int iSaveResetCnt = 0; // which closed so many points

    GyeongMaekIconCtrl() : Component(Steps::None) {}

private:
    Routine OpenAction();
    int OpenCount() const;
    void Open(int point);
    void PlaceName(const GyeongMaekIcon& named) const;
    // Of the open points, the first so many have had their rewards told. All that were open before have, unless the
    // lights that opened them were cut short.
    int ToldSoFar() const { return std::min(iComplateCnt, toldAtMost); }
    void CheckRewards();
    void CloseResetPoints();   // after a reset they go out
    void MarkNext();           // the point that opens next
    bool IsMiscounted() const; // the record has fewer points than were shown
    void StartAgain();         // since it must have changed meanwhile
    void Celebrate(bool isNew);

    RunningRoutine openAction;
    int iFindKey = 0, iFindStatKey = 0;        // as given to Setting
    int iComplateCnt = 0, iNowComplateCnt = 0; // open before, and just now
    int toldAtMost = Gyeongmaek_Pos::Points;
};
