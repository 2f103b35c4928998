// What the player is asked and shown while the connection is lost. It lies over everything, loading screens too.
#pragma once

#include "engine/Ref.h"
#include "ui/framework/Delegates.h"

class SceneObject;
class Text;
enum class SocialLoginType : int32_t;
enum class enum_BtnType : int32_t;

class ConnectionDialogs {
public:
    // Asks whether to connect again, unless the player still reads what becomes of the connection. When it is asked,
    // and what follows, is up to NetworkMain.
    void StartReconnectProcess(Delegate_ConfirmReceive_ConnectType dele);
    bool isReconnectUIPlaying() const;
    void ConfirmWin_ConnectType(enum_BtnType confirmType, Delegate_ConfirmReceive_ConnectType dele,
                                const std::string& content);

    // Proves the phone of an account whose character is already playing (UICon_Confirm_Security.cpp).
    void Confirm_Security(const std::string& DeviceID, const std::string& Token, SocialLoginType loginType);

    // Tell the player that his character goes on playing offline; then the client ends.
    static void InvokeOpenOfflineSuccesMessage(); // after half a second
    static void OpenOfflineSuccesMessage();

    Ref<SceneObject> ReConnectLoading;
    Ref<Text> Text_ReconnectLoading;
};
