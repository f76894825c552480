#include "engine/services/TextMap.h"

#include <rapidjson/document.h>
#include <rapidjson/prettywriter.h>

namespace engine {
namespace {

std::optional<std::string> asText(const rapidjson::Value& value) {
    if (value.IsString()) return std::string(value.GetString(), value.GetStringLength());
    if (!value.IsBool() && !value.IsNumber()) return std::nullopt;
    rapidjson::StringBuffer text;
    rapidjson::Writer<rapidjson::StringBuffer> writer(text);
    value.Accept(writer);
    return std::string(text.GetString(), text.GetSize());
}

rapidjson::SizeType length(const std::string& text) {
    return static_cast<rapidjson::SizeType>(text.size());
}

}  // namespace

std::optional<TextMap> parseTextMap(const std::string& json) {
    rapidjson::Document document;
    document.Parse<rapidjson::kParseIterativeFlag>(json.data(), json.size());
    if (document.HasParseError() || !document.IsObject()) return std::nullopt;
    TextMap values;
    for (const auto& member : document.GetObject()) {
        std::optional<std::string> text = asText(member.value);
        if (!text) return std::nullopt;
        values[std::string(member.name.GetString(), member.name.GetStringLength())] = *std::move(text);
    }
    return values;
}

std::string printTextMap(const TextMap& values) {
    rapidjson::StringBuffer json;
    rapidjson::PrettyWriter<rapidjson::StringBuffer> writer(json);
    writer.StartObject();
    for (const auto& [name, text] : values) {
        writer.Key(name.data(), length(name));
        writer.String(text.data(), length(text));
    }
    writer.EndObject();
    return std::string(json.GetString(), json.GetSize()) + "\n";
}

}  // namespace engine
