/*
 * Measures the loading of an encrypted JSON table and the reading of one field, first with the
 * libraries alone and then through ConfigManager. Both benchmarks read the same file, which
 * tableFile() writes to the temporary directory, encrypted with the deployment's table key.
 */
#include <benchmark/benchmark.h>
#include <crypto++/aes.h>
#include <crypto++/filters.h>
#include <crypto++/modes.h>
#include <rapidjson/document.h>

#include <filesystem>
#include <fstream>

#include "core/constants/Deployment.h"
#include "core/data/ConfigManager.h"

// From a file with a table of 1,000 rows to the first field, beside the same with the two libraries alone.

namespace {

using Cipher = CryptoPP::CFB_Mode<CryptoPP::AES>;

// Callers pass these bytes both as the key and as the start vector and read 16 of them each time,
// so dataTableKey must hold at least 16.
const CryptoPP::byte* key() {
    return reinterpret_cast<const CryptoPP::byte*>(deployment().dataTableKey.data());
}

const std::string& tableFile() {
    // The lambda runs once, on the first call; later calls return the stored path.
    static const std::string file = [] {
        std::string text = "{";
        for (int id = 1; id <= 1000; ++id) {
            // The comma goes before each row but the first, so none is left over at the end:
            // {"1":{"id":1,...},"2":{"id":2,...}}.
            text += (id > 1 ? ",\"" : "\"") + std::to_string(id) + "\":{\"id\":" + std::to_string(id) +
                    R"(,"name":"Golden friendship card","description":"Seven friends in one card.",)"
                    R"("type":2,"sub_type":1,"level":0,"ico":"card_gold","sell_gold":5000})";
        }
        text += "}";
        auto* data = reinterpret_cast<CryptoPP::byte*>(text.data());
        // CFB keeps the length, so the text can be encrypted in place and needs no padding.
        Cipher::Encryption(key(), 16, key()).ProcessData(data, data, text.size());
        const auto path = std::filesystem::temp_directory_path() / "citylife_bench_table.json";
        // The unnamed stream closes at the end of this statement, so the file is complete before
        // its path is returned.
        std::ofstream(path, std::ios::binary) << text;
        return path.string();
    }();
    return file;
}

void tableThroughTheLibraries(benchmark::State& state) {
    for (auto _ : state) {
        std::ifstream stream(tableFile(), std::ios::binary);
        std::string bytes(std::filesystem::file_size(tableFile()), '\0');
        stream.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
        Cipher::Decryption cipher(key(), 16, key());
        std::string text;
        // The source owns the filter and the filter owns the sink, so neither needs a delete. With
        // true, everything is pumped through in the constructor, and text is full on the next
        // line.
        CryptoPP::StringSource(
            bytes, true, new CryptoPP::StreamTransformationFilter(cipher, new CryptoPP::StringSink(text)));
        rapidjson::Document document;
        document.Parse(text.c_str());
        benchmark::DoNotOptimize(document["1"]["type"].GetInt());
    }
}
BENCHMARK(tableThroughTheLibraries);

void tableThroughConfigManager(benchmark::State& state) {
    for (auto _ : state) {
        const auto table = ConfigManager::getInstance().getConfig(tableFile());
        benchmark::DoNotOptimize(table.getSubDictionary(1).getItemIntValue("type"));
    }
}
BENCHMARK(tableThroughConfigManager);

}  // namespace
