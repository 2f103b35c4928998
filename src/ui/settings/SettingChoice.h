// A row of the settings that only stores the player's choice: its buttons stand for the values 0, 1 and so on. A new
// setting therefore needs bits in Settings.h, a name in Settings.cpp, this row in the layout, and code that reads it.
//
//     SettingChoice height=58 layout=row gap=8 Setting=ETC_GachaCards
//       text text="소환 결과 보기" font=24 color=beige flex=1
//       Choices x2 width=160 font=22 text="연출|카드 뒤집기" click=ClickChoice
#pragma once

#include "ui/settings/SettingPanel.h"

class SettingChoice : public SettingPanel {
public:
    void ClickChoice(int value);

    std::string Setting; // the name of the setting
    Buttons Choices;

protected:
    void Enabled() override;
};
