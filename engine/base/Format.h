#pragma once

#include <concepts>
#include <initializer_list>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

// A value for a text's placeholder: a whole number, a fraction or a text.
class FormatArg {
  public:
    FormatArg(std::integral auto value) : value_(static_cast<long long>(value)) {}
    FormatArg(std::floating_point auto value) : value_(static_cast<double>(value)) {}
    FormatArg(const char* value) : value_(std::string(value ? value : "")) {}
    FormatArg(std::string value) : value_(std::move(value)) {}
    FormatArg(std::string_view value) : value_(std::string(value)) {}

    long long number() const;
    double fraction() const;
    std::string text() const;

  private:
    std::variant<long long, double, std::string> value_;
};

// Fills the placeholders %d, %0Nd, %s, %.Nf, %% and {0}, {1}, ... of a text that comes from a layout, a table
// or the language file. Such texts may be wrong: a missing argument leaves its placeholder out, a surplus one
// is ignored, and one of another type is converted.
std::string formatText(std::string_view format, std::initializer_list<FormatArg> arguments);

template <class... Arguments>
std::string formatText(std::string_view format, Arguments&&... arguments) {
    return formatText(format, {FormatArg(std::forward<Arguments>(arguments))...});
}

}  // namespace engine
