// The running client itself: sound, the tiles of the loaded map, caches and mode flags.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

#include <unordered_set>

class EffectEndEvent;
class Object_SoundPlay;
struct PlaySoundEffectData;
struct Tile;

struct RunState {
    // --- Caches, sound and map support
    std::string strPath;  // shared string builder for paths and keys
    std::string _strPath; // second shared string builder (relic and gem windows, relic buff text)
    Dictionary<std::string, Ref<EffectEndEvent>> liveEffectDic, dic_WeatherEff;
    Dictionary<int, Ref<EffectEndEvent>> dic_CastleEffect;
    Dictionary<int, List<Vector3>> Dic_WarpList;  // warp points of the loaded map by warp id (tile map set-up, minimap)
    List<Ref<Object_SoundPlay>> _ObjectSoundList; // sound-playing map objects whose volume follows the settings
    List<PlaySoundEffectData> List_SoundReady;    // sound effects waiting for their delay
    RunningRoutine _Ie_SoundEffect_Delay;
    int iAudioDic_MaxCount = 0;           // most cached audio clips
    RunningRoutine BGMCoroutine;          // the running music routine
    RunningRoutine _SoundVolumeControlCo; // the running routine that lowers the volume while a window opens
    float Volume = 0;                     // music fade: current volume
    float targetVolume = 0;
    float VolumeTime = 1;            // music fade: length in seconds
    float time = 0;                  // music fade: elapsed time
    float tempVolume = 0.3f;         // volume used while the volume is lowered
    Array<float, 4> fSettingsVolume; // volume of each of the four sound channels, 0.0 to 1.0
    float fUIOpenVoulume = 1;        // volume factor while a window is open
    List<const Tile*> AllTiles;      // tiles of the loaded tile map
    int BoundSizeX = 0;              // width in tiles of the loaded tile map
    int _Quadrant = -1;              // quadrant of the own map block whose neighbours are loaded
    List<int> _OnObjectList;         // neighbour map blocks switched on
    List<int> list_ActiveMaps;       // map blocks loaded now
    int iDownloadCnt = 0;            // map blocks still downloading
    RunningRoutine ie_loopcheck;     // the running loop-check routine
    bool bIsPlaying = false;         // the loop check runs
    int timer = 0;                   // counter of the loop check
    Ref<EffectEndEvent> CharacterEnterEff;
    RunningRoutine _ZonPlayCo;

    // --- Server time: see GetTImestampNowRealTime
    int differTimeStamp = 0;             // seconds from the device's clock to server time
    uint32_t realTimeSinceGameStart = 0; // server time when the client started
    uint32_t uServerTime = 0;            // server time when the own character was made
    float realtimeSinceStartup_when_connected = 0;

    // --- Mode flags of the running game
    bool bGameLoop = true;  // the 0.5 s game loop runs
    bool bInit = false;     // the first map start is done
    bool bReConnect = true; // a reconnection may be offered after a disconnect
    bool bPaused = false;
    bool _bUIOpened = false; // a window is open
    float m_LogoutLimit = 0; // seconds counted by the per-frame logout limit
    bool bInvisibleMode = false;
    Array<bool, 4> bOperator; // operator flags: entry 0 allows the operator chat commands
    List<uint32_t> uSettings; // the eight settings words
    bool bChoice = true;      // choice of the agreement window
    Int3 vecSavePos;
    std::string BasicGetControllerName; // cached name of the base animator controller
    int ZonePlayTime = 0;
};
