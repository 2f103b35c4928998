// Messages about settings, locked windows, and developers' tools.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class SettingPackets {
public:
    // --- Settings that the server keeps (Settings.cpp)
    void ReceiveSetting(const SP_Setting& packet);
    void ReceiveUIHideFlag(const SP_UI_HIDE_FLAG& packet);
    void ReceiveNewSync(const SP_New_Sync& packet);

    // --- Locked windows (WindowLocks.cpp)
    void ReceiveUI_Open(const SP_UI_OPEN& packet);
    void ReceiveUI_Lock(const SP_UI_LOCK& packet);
    void ReceiveLogin_UI_Lock(const SP_LOGIN_UI_LOCK& packet);

    // --- Developers change a character (CharacterTest.cpp)
    void ReceiveTest(const SP_TEST& packet);
};
