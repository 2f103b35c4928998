// A row of the settings whose choice is only kept: its buttons stand for 0, 1 and so on. So a new setting takes its
// bits in Settings.h, its name in Settings.cpp, this row in the layout, and whatever goes by it.
//
//     SettingChoice height=58 layout=row gap=8 Setting=ETC_GachaCards
//       text text="뽑기 결과 보기" font=24 color=#CFC2A0 flex=1
//       Choices x2 width=160 font=22 text="연출|카드 뒤집기" click=ClickChoice
#pragma once

#include "ui/settings/SettingPanel.h"

class SettingChoice : public SettingPanel {
public:
    void ClickChoice(int value);

    std::string Setting; // its name
    Buttons Choices;

protected:
    void Enabled() override;
};
