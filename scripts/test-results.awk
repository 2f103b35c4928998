# Reads what run-tests has gathered of its pieces: the output of GoogleTest, and "[ENDED] CODE" behind each. Shows what
# those tests wrote that failed, and closes with the counts; fails when any did.

# Between its start and its end `test` is the name of the one that runs, and `output` holds what it has written.
function Fail(why,  i) {
  for (i = 0; i < lines; i++) print output[i]
  print why
  names = names "  " test why "\n"
  failed++
}

/^\[==========\] Running / { unseen += $3 }
/^\[ RUN      \] / { test = $4; lines = 0; unseen-- }
/^\[ENDED\] / {
  why = $2 == 124 ? " (ran too long)" : " (ended with code " $2 ")"
  if (test != "") Fail(why)
  else if ($2 != 0 && !known) { test = "after the last test of a piece"; Fail(why) }
  test = ""
  lines = known = 0
  next
}
{ output[lines++] = $0 }
# What a test prints last may lack its end of line.
test != "" && /\[       OK \] / { passed++; test = "" }
test != "" && /\[  SKIPPED \] / { skipped++; test = "" }
test != "" && /\[  FAILED  \] / { Fail(""); test = ""; known = 1 } # so the piece ends with a code, too
test == "" && /^\[-+\] Global test environment tear-down/ { lines = 0 }

END {
  if (failed) printf "Failed:\n%s", names
  if (unseen) printf "Not run, since a test before them ended the program: %d\n", unseen
  if (!passed && !failed) print "No test ran."
  printf "%d passed, %d failed", passed, failed
  if (skipped + unseen) printf ", %d skipped", skipped + unseen
  print ""
  exit failed || !passed
}
