/*
 * Fills a text's placeholders from a list of arguments, converting each to what its placeholder
 * asks for. A Formatter walks the text once: it copies plain stretches, and at each % or { it lets
 * percent() or braces() try to read a placeholder. These either consume it and return true, or
 * return false with the text untouched, and then the sign is copied as it stands. Percent
 * placeholders take the arguments in turn and braces by index, independently of each other.
 */
#include "engine/base/Format.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>

namespace engine {

namespace {

// Wider than any sensible text; keeps a damaged one from asking for gigabytes.
constexpr int MaxWidth = 64;

// Converting a double beyond the range of long long is undefined, so NaN becomes 0 and the rest is
// clamped to 9.2e18 either way, just inside the limit.
long long toNumber(double value) {
    constexpr double Limit = 9.2e18;
    return std::isnan(value) ? 0 : static_cast<long long>(std::clamp(value, -Limit, Limit));
}

// Prints twice: the first call only measures, so a huge value needs no fixed buffer. 1.5 with
// precision 2 measures 4 and gives 1.50.
std::string printFraction(double value, int precision) {
    std::string text(std::snprintf(nullptr, 0, "%.*f", precision, value), '\0');
    std::snprintf(text.data(), text.size() + 1, "%.*f", precision, value);
    return text;
}

bool isDigit(char c) {
    return c >= '0' && c <= '9';
}

// Good for one run, which uses up rest_ and moves the result out. The text and the arguments still
// belong to the caller and must outlive it.
class Formatter {
  public:
    Formatter(std::string_view format, std::initializer_list<FormatArg> arguments)
        : rest_(format), arguments_(arguments) {}

    std::string run() {
        while (!rest_.empty()) {
            // Without a further sign the search gives npos, which min turns into the length of the
            // rest.
            const std::size_t plain = std::min(rest_.find_first_of("%{"), rest_.size());
            result_ += rest_.substr(0, plain);
            rest_.remove_prefix(plain);
            if (rest_.empty()) break;
            const bool placeholder = rest_[0] == '%' ? percent() : braces();
            if (placeholder) continue;
            result_ += rest_[0];
            rest_.remove_prefix(1);
        }
        return std::move(result_);
    }

  private:
    // The number at `at`, which moves behind it.
    int readNumber(std::size_t& at) const {
        // Reads all the digits but holds the value at 10,000, so a long row of them can't
        // overflow. Without a digit the result is 0 and `at` stays where it was.
        int number = 0;
        for (; at < rest_.size() && isDigit(rest_[at]); ++at)
            number = std::min(number * 10 + (rest_[at] - '0'), 10'000);
        return number;
    }

    // Reads flag, width, precision and type with `at` alone and shortens rest_ only on success.
    // %05.1f means zeros, width 5 and precision 1, and turns 3.14159 into 003.1.
    bool percent() {
        std::size_t at = 1;
        const bool zeros = at < rest_.size() && rest_[at] == '0';
        const int width = std::min(readNumber(at), MaxWidth);
        int precision = 6;
        if (at < rest_.size() && rest_[at] == '.') precision = std::min(readNumber(++at), MaxWidth);
        if (at == rest_.size()) return false;

        const char type = rest_[at];
        // Only two adjacent signs make a percent sign; %5% is no placeholder and stays in the
        // text.
        if (type == '%' && at == 1) {
            result_ += '%';
        } else if (type == 'd' || type == 's' || type == 'f') {
            if (next_ < arguments_.size()) add(argument(next_++), type, width, zeros, precision);
        } else {
            return false;
        }
        rest_.remove_prefix(at + 1);
        return true;
    }

    bool braces() {
        std::size_t at = 1;
        const std::size_t index = readNumber(at);
        // `at` is still 1 when no digit follows, so {} and {name} are kept as plain text.
        if (at == 1 || at == rest_.size() || rest_[at] != '}') return false;
        if (index < arguments_.size()) result_ += argument(index).text();
        rest_.remove_prefix(at + 1);
        return true;
    }

    const FormatArg& argument(std::size_t index) const { return arguments_.begin()[index]; }

    void add(const FormatArg& argument, char type, std::size_t width, bool zeros, int precision) {
        std::string text = type == 'd'   ? std::to_string(argument.number())
                           : type == 'f' ? printFraction(argument.fraction(), precision)
                                         : argument.text();
        if (text.size() < width) {
            const bool pad = zeros && type != 's';
            // Zeros go behind a minus: -5 for %04d becomes -005. The width counts bytes, not
            // characters.
            text.insert(pad && text[0] == '-' ? 1 : 0, width - text.size(), pad ? '0' : ' ');
        }
        result_ += text;
    }

    std::string_view rest_;
    std::initializer_list<FormatArg> arguments_;
    std::size_t next_ = 0;
    std::string result_;
};

}  // namespace

long long FormatArg::number() const {
    if (const auto* number = std::get_if<long long>(&value_)) return *number;
    if (const auto* fraction = std::get_if<double>(&value_)) return toNumber(*fraction);
    // Reads a text up to the first character that isn't part of the number: "12 coins" gives 12,
    // "coins" gives 0.
    return std::strtoll(std::get<std::string>(value_).c_str(), nullptr, 10);
}

double FormatArg::fraction() const {
    if (const auto* number = std::get_if<long long>(&value_)) return static_cast<double>(*number);
    if (const auto* fraction = std::get_if<double>(&value_)) return *fraction;
    return std::strtod(std::get<std::string>(value_).c_str(), nullptr);
}

std::string FormatArg::text() const {
    if (const auto* number = std::get_if<long long>(&value_)) return std::to_string(*number);
    if (const auto* text = std::get_if<std::string>(&value_)) return *text;
    char buffer[32];
    // At most ten significant digits and no trailing zeros: 2.50 gives 2.5 and 3.0 gives 3.
    std::snprintf(buffer, sizeof buffer, "%.10g", std::get<double>(value_));
    return buffer;
}

std::string formatText(std::string_view format, std::initializer_list<FormatArg> arguments) {
    return Formatter(format, arguments).run();
}

}  // namespace engine
