// The stats of the player's character in several pages, with names on the left and values on the right. After a value
// it shows how much the assigned, but not yet applied points would change it.
#pragma once

#include "engine/Component.h"
#include "ui/character/StatGains.h"

class ScrollView;
class Text;

class UICon_StatInfo : public Component {
public:
    using Points = StatGains::Points;

    void Open(int Type, const Points& OriginStats, const Points& AddStats); // Type: the page, from 0
    void UpdateStat(const Points& OriginStats, const Points& AddStats);

    Ref<Text> Text_2_DetailStat, Text_2_DetailStat_value;
    Ref<ScrollView> _Scroll;
    int _Type = 0; // the present page, from 1; 0: none was shown yet

private:
    struct Line {
        std::string Name, Value;
    };
    List<Line> Lines() const; // the lines of the present page
    // The value of a stat. Both numbers are as in the table of stats.
    std::string GetStat(int numbering, int stat) const;

    StatGains gains;
};
