#include "net/ConnectionSettings.h"

#include "engine/Files.h"
#include "engine/Json.h"

List<int> ReadScramblerKey(const std::string& path) {
    Json numbers = Json::Parse(Files::Read(path).value_or(""))["scramblerKey"];
    List<int> key;
    for (int i = 0; i < numbers.Count(); i++) key.Add(numbers[i].Int());
    if (key.Count() == 3) return key;
    Log::Error("{} has no scrambler key of three integers: messages travel in clear", path);
    return {};
}
