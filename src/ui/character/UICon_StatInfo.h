// The stats of the own character, page by page: names at the left, values at the right. Behind a value stands what the
// points that aren't applied yet would change.
#pragma once

#include "engine/Component.h"
#include "ui/character/StatGains.h"

class ScrollView;
class Text;

class UICon_StatInfo : public Component {
public:
    using Points = StatGains::Points;

    void Open(int Type, const Points& OriginStats, const Points& AddStats); // the page, from 0
    void UpdateStat(const Points& OriginStats, const Points& AddStats);

    Ref<Text> Text_2_DetailStat, Text_2_DetailStat_value;
    Ref<ScrollView> _Scroll;
    int _Type = 0; // the page from 1; 0 before the first

private:
    struct Line {
        std::string Name, Value;
    };
    List<Line> Lines() const;                       // of the page
    std::string GetStat(int width, int stat) const; // as a row of the table names it

    StatGains gains;
};
