// Shows the details of a zodiac stone. If another stone is equipped in its slot, both are shown side by side.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;
class ZodiacStoneIcon;
class _TextData_ZodiacStoneInfo;

class ZodiacSettingCon : public Component {
public:
    enum Side {
        Present,   // the equipped stone, or the only one that is shown
        InItsPlace // another stone for the same slot, shown beside it
    };
    // Shows the stone at that side. The present one comes first, since the other one is compared with it.
    void SetStat(const _TextData_ZodiacStoneInfo& data, Side side);
    void ClickSet(); // equips the stone that was shown last, or takes it off

    Ref<ZodiacStoneIcon> _PrevIcon, _ChangeIcon;
    Ref<SceneObject> Obj_Arrow, ChangeCon;
    Ref<Image> Image_Button;
    Ref<Text> Text_Button, Text_PrevName, Text_PrevStat, Text_ChangeName, Text_ChangeStat;

    ZodiacSettingCon() : Component(Steps::None) {}

private:
    struct Parts {
        Ref<ZodiacStoneIcon> Icon;
        Ref<Text> Name, Stat;
    };
    Parts PartsOf(Side side) const;
    std::string GetZodiacStat(const _TextData_ZodiacStoneInfo& data, bool compare) const;

    int currentData = 0; // the stone that was shown last
};
